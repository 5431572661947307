using Engine;
using Engine.Building;
using Game.Empire.Buildings;
using Game.Empire.Production;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Empire.Dialog;

/// Fills over a cycle and counts up in percent. After a payout it stays full for a moment; while the window is away it rests.
sealed class ProductionCycleBar(IProducingStructureManager mine, EmpireAnimatedSlider bar) : Component, IUpdate
{
    const int LingerSeconds = 1;

    [Inject] readonly EmpireProductionManager production = null!;
    readonly string format = "0.0".InPercent();
    float shown = -1;

    public static void Build(IPlaced at, IProducingStructureManager mine)
    {
        var bar = EmpireAnimatedSlider.Build(at, textSize: 24).Fill(sides: 4, ends: 0);
        bar.Object.Add(new ProductionCycleBar(mine, bar));
    }

    public void Update()
    {
        var percent = MathF.Round(bar.slider.Part * 100, 1);
        if (percent == shown) return;
        Span<char> text = stackalloc char[8];
        shown = percent;
        (percent / 100).TryFormat(text, out var length, format, Texts.Language.GetCulture());
        bar.slider.Label.SetText(text[..length]);
    }

    protected override void OnEnable()
    {
        Follow(isActive: true);
        ListenWhileOn(() => production.OnProductionStateChanged += Follow, () => production.OnProductionStateChanged -= Follow);
    }

    void Follow(bool isActive) => bar.Bind(isActive ? Snapshot : null);

    EmpireAnimatedSlider.Snapshot Snapshot()
    {
        var (total, elapsed) = (mine.ProductionTimeInSeconds, mine.ProductionTimeInSeconds - mine.SecondsUntilNextPayout);
        return new(total, elapsed < LingerSeconds ? total : elapsed + 1);
    }
}

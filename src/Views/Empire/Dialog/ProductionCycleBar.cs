using Engine;
using Engine.Building;
using Game.Empire.Buildings;
using Game.Empire.Production;
using Infrastructure.Wiring;

namespace Game.Empire.Dialog;

/// Fills over a cycle, and tells how long it is until the next payout. After one it stays full for a moment; while the window is away it rests.
sealed class ProductionCycleBar(IProducingStructureManager mine, EmpireAnimatedSlider bar) : Component
{
    const int LingerSeconds = 1;

    [Inject] readonly EmpireProductionManager production = null!;

    public static void Build(IPlaced at, IProducingStructureManager mine)
    {
        var bar = EmpireAnimatedSlider.Build(at, textSize: 24).Fill(sides: 4, ends: 0);
        bar.Object.Add(new ProductionCycleBar(mine, bar));
    }

    protected override void OnEnable()
    {
        Follow(isActive: true);
        ListenWhileOn(() => production.OnProductionStateChanged += Follow, () => production.OnProductionStateChanged -= Follow);
    }

    void Follow(bool isActive) => bar.Bind(isActive ? Snapshot : null);

    EmpireAnimatedSlider.Snapshot Snapshot()
    {
        var (total, left) = (mine.ProductionTimeInSeconds, mine.SecondsUntilNextPayout);
        var elapsed = total - left;
        return new(total, elapsed < LingerSeconds ? total : elapsed + 1, left);
    }
}

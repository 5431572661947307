using System.Globalization;
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Empire.Buildings;
using Game.Empire.Production;
using Game.Kit;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Empire.Dialog;

/// The progress of a mine's production cycle and the time until the next payout. Stays full for a moment after each cycle, and pauses while the window is
/// minimised.
sealed class ProductionCycleBar(IProducingStructureManager mine, EmpireStructureMainDialogViewModel dialog, EmpireAnimatedSlider bar, Label percentage)
    : Component, IUpdate
{
    const float CountSeconds = .5f, PercentageWidth = 104;
    const int LingerSeconds = 1, CountSteps = 5;

    [Inject] readonly EmpireProductionManager production = null!;
    float start = dialog.ShownProduction, goal = dialog.ShownProduction;
    double changedAt;

    public static void Build(SceneObject line, IProducingStructureManager mine, EmpireStructureMainDialogViewModel dialog)
    {
        var bar = EmpireAnimatedSlider.Build(line, textSize: 24).Left(line.Size.X - PercentageWidth - 8, line.Size.Y, x: 4);
        var percentage = line.Text("", TextStyles.Strong(26)).Aligned(Align.End).Right(PercentageWidth, line.Size.Y, x: -4);
        line.Add(new ProductionCycleBar(mine, dialog, bar, percentage));
    }

    /// Updates the displayed progress of the mine's production cycle. It changes in a few steps instead of continuously.
    public void Update()
    {
        var step = MathF.Floor(Math.Min(1, (float)(Loop.UnscaledTime - changedAt) / CountSeconds) * CountSteps) / CountSteps;
        dialog.ShownProduction = float.Lerp(start, goal, step);
        percentage.Text = (100 * dialog.ShownProduction).ToString("0.0", CultureInfo.InvariantCulture).PadLeft(5).InPercent();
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
        var elapsed = Math.Min(total - left + 1, total);
        if (elapsed <= LingerSeconds) elapsed = total;
        var part = total < 1 ? 1 : elapsed / (float)total;
        if (part != goal) (start, goal, changedAt) = (part < goal ? 0 : dialog.ShownProduction, part, Loop.UnscaledTime);
        return new(total, elapsed, left);
    }
}

/*
 * Draws the victories towards the next barrel from ArenaVictoriesProgressBarViewModel, and has
 * that view model refresh its data when a battle is settled or a running cycle is reported.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.ProgressBars;
using Game.Widgets.ProgressBars;
using Infrastructure.Wiring;

namespace Game.Arena.Attack;

/// The wins that fill the next barrel, and the barrel at the end.
public sealed class ArenaVictoriesBar : MilestonesProgressBarView
{
    [Inject] readonly ArenaVictoriesProgressBarViewModel victories = null!;
    [Inject] readonly ArenaMode mode = null!;

    protected override ISegmentedProgressBarViewModel viewModel => victories;

    public static ArenaVictoriesBar Build(IPlaced at)
    {
        var bar = at.ProgressBar(BarColor.Prize, part: 0).Left(470, 40, x: 150, y: -4);
        return at.Object.Add(new ArenaVictoriesBar
        {
            counterText = at.Text("", Letters.Bright(24)).AutoSize(14).Left(126, 40, x: 16),
            progressBar = bar,
            badge = MilestoneBadge.Build(bar, "barrel-arena"),
        });
    }

    protected override void OnEnable()
    {
        ListenWhileOn<ArenaBattleSettledSignal>(victories.RefreshData);
        ListenWhileOn(() => mode.Stats.OnCycleInProgress += Refresh, () => mode.Stats.OnCycleInProgress -= Refresh);
        // Catches up with battles and cycles that changed while the bar was off and not listening.
        victories.RefreshData();
    }

    /// <summary>
    /// Adapts the event's signature to RefreshData; neither argument affects the bar.
    /// </summary>
    void Refresh(bool isNewSinceLastSession, DateTime endDate) => victories.RefreshData();
}

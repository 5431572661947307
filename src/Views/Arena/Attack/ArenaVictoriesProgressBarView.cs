/*
 * Shows how many arena victories lead to the next barrel: Build assembles the counter, bar and
 * badge, while the injected view model supplies the numbers and is told to refresh by a signal and
 * a cycle event.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.ProgressBars;
using Game.Widgets.ProgressBars;
using Infrastructure.Wiring;

namespace Game.Arena.Attack;

/// The progress bar of arena victories towards the next barrel, a chest with rewards.
public sealed class ArenaVictoriesProgressBarView : MilestonesProgressBarView
{
    [Inject] readonly ArenaVictoriesProgressBarViewModel victories = null!;
    [Inject] readonly ArenaRules mode = null!;

    protected override ISegmentedProgressBarViewModel viewModel => victories;

    public static ArenaVictoriesProgressBarView Build(ISceneElement parent)
    {
        var bar = parent.ProgressBar(BarColor.Prize, part: 0).Left(470, 40, x: 150, y: -4);
        return parent.Object.Add(new ArenaVictoriesProgressBarView
        {
            counterText = parent.Text("", TextStyles.Bright(24)).AutoSize(14).Left(126, 40, x: 16),
            progressBar = bar,
            badge = MilestoneBadge.Build(bar, "barrel-arena"),
        });
    }

    protected override void OnEnable()
    {
        ListenWhileOn<ArenaBattleSettledSignal>(victories.RefreshData);
        // A named method is passed, since removing a handler needs the same delegate that was
        // added.
        ListenWhileOn(() => mode.Stats.OnCycleInProgress += Refresh, () => mode.Stats.OnCycleInProgress -= Refresh);
        // Needed on each enabling, as nothing was heard while the view was off.
        victories.RefreshData();
    }

    void Refresh(bool isNewSinceLastSession, DateTime endDate) => victories.RefreshData();
}

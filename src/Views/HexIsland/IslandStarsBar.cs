using Game.ProgressBars;
using Game.Widgets.ProgressBars;
using Infrastructure.Wiring;

namespace Game.HexIsland;

/// The stars of the island on their way to its prizes.
public sealed class IslandStarsBar : SegmentedProgressBarView
{
    [Inject] readonly VazovidiSegmentedProgressBarViewModel stars = null!;

    protected override ISegmentedProgressBarViewModel viewModel => stars;

    protected override void OnEnable()
    {
        ListenWhileOn<VazovidiProgressionUpdatedSignal>(stars.RefreshData);
        ListenWhileOn<VazovidiDifficultyChangedSignal>(stars.RefreshData);
        stars.RefreshData();
    }
}

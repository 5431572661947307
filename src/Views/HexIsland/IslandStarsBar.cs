using Engine.Input;
using Game.ProgressBars;
using Game.Widgets.ProgressBars;
using Infrastructure.Wiring;

namespace Game.HexIsland;

/// The stars of the island on their way to its prizes.
public sealed class IslandStarsBar : SegmentedProgressBarView
{
    [Inject] readonly VazovidiSegmentedProgressBarViewModel stars = null!;

    public required Scroll track { get; init; }

    protected override ISegmentedProgressBarViewModel viewModel => stars;

    /// The next prize is in sight.
    protected override void Initialize()
    {
        base.Initialize();
        track.Normalized = new(stars.Progress, 0);
    }

    protected override void OnEnable()
    {
        ListenWhileOn<VazovidiProgressionUpdatedSignal>(stars.RefreshData);
        ListenWhileOn<VazovidiDifficultyChangedSignal>(stars.RefreshData);
        stars.RefreshData();
    }
}

using Engine.Input;
using Game.ProgressBars;
using Game.Widgets.ProgressBars;
using Infrastructure.Wiring;

namespace Game.HexIsland;

/// The progress of the island's stars towards the rewards.
public sealed class IslandStarsBar : SegmentedProgressBarView
{
    [Inject] readonly VazovidiSegmentedProgressBarViewModel stars = null!;

    public required Scroll track { get; init; }

    protected override ISegmentedProgressBarViewModel viewModel => stars;

    /// Scrolls the bar with the rewards for the Mystery Island's stars to the next reward.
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

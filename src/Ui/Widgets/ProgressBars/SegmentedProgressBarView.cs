using Engine;
using Engine.Typography;
using Game.Kit;
using Game.ProgressBars;
using Game.Rewards;

namespace Game.Widgets.ProgressBars;

/// Base class for progress bars with a reward at the end of each segment.
public abstract class SegmentedProgressBarView : Component
{
    readonly List<ProgressBarSegmentView> progressBarSegments = [];

    public required ProgressBar progressBar { get; init; }
    public Label? counterText { get; init; }

    protected abstract ISegmentedProgressBarViewModel viewModel { get; }

    /// The text below each reward.
    protected virtual string? TextBelow(int place) => viewModel.SegmentItemsAmountText(place);

    /// Called when a chest between two segments is clicked.
    protected virtual void OnRewardDividerClicked(PlayerReward reward) { }

    protected override void OnCreate()
    {
        Listen(() => viewModel.OnRefreshRequired += Initialize, () => viewModel.OnRefreshRequired -= Initialize);
        Listen(() => viewModel.OnUpdateSegmentRequired += UpdateSegmentState, () => viewModel.OnUpdateSegmentRequired -= UpdateSegmentState);
    }

    protected virtual void Initialize()
    {
        var segments = viewModel.RewardsInfo;
        Object.SetActive(segments.Count > 0);
        counterText?.Text = viewModel.CounterText;
        (progressBar.Part, progressBar.Color) = (viewModel.Progress, BarColor.Of(viewModel.FillColor));
        while (progressBarSegments.Count < segments.Count) AddSegment(progressBarSegments.Count);

        float end = 0, whole = segments.Sum(segment => segment.LayoutWeight);
        foreach (var (place, view) in progressBarSegments.Index())
        {
            view.Object.SetActive(place < segments.Count);
            if (place >= segments.Count) continue;
            end += segments[place].LayoutWeight;
            view.Object.AnchorMin = view.Object.AnchorMax = new(end / whole, .5f);
            view.FitChest(progressBar.Object.Size.X * segments[place].LayoutWeight / whole);
            UpdateSegmentState(place);
        }
    }

    protected void UpdateSegmentState(int place) => progressBarSegments.ElementAtOrDefault(place)?.Setup(
        viewModel.RewardsInfo[place], TextBelow(place),
        shouldHideAfterCollect: viewModel.ShouldHideProgressRewardsAfterCollect, shouldShowDivider: place < viewModel.RewardsInfo.Count - 1);

    void AddSegment(int place)
    {
        var segment = ProgressBarSegmentView.Template.Create(progressBar);
        segment.OnCollectSegmentClicked += () => viewModel.CollectSegmentRewardClicked(place);
        segment.OnRewardDividerClicked += OnRewardDividerClicked;
        progressBarSegments.Add(segment);
    }
}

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
        (progressBar.Part, progressBar.Color) = (Filled(), BarColor.Of(viewModel.FillColor));
        while (progressBarSegments.Count < segments.Count) AddSegment(progressBarSegments.Count);
        foreach (var (place, view) in progressBarSegments.Index())
        {
            view.Object.SetActive(place < segments.Count);
            if (place >= segments.Count) continue;
            view.Object.AnchorMin = view.Object.AnchorMax = new(EndOf(place), .5f);
            view.FitChest(progressBar.Object.Size.X * (EndOf(place) - EndOf(place - 1)));
            UpdateSegmentState(place);
        }
    }

    /// The position at which a segment of the progress bar ends, as a fraction of the bar's length. It is the average of a weighted and an equal division, so
    /// that short segments also have room for their rewards.
    protected float EndOf(int place)
    {
        var segments = viewModel.RewardsInfo;
        return ((place + 1f) / segments.Count + (float)segments.Take(place + 1).Sum(segment => segment.LayoutWeight) / Weight) / 2;
    }

    int Weight => viewModel.RewardsInfo.Sum(segment => segment.LayoutWeight);

    /// The share of the bar that is filled: up to the current segment, and in it according to the progress.
    float Filled()
    {
        var left = viewModel.Progress * Weight;
        foreach (var (place, segment) in viewModel.RewardsInfo.Index())
        {
            if (left < segment.LayoutWeight) return float.Lerp(EndOf(place - 1), EndOf(place), left / segment.LayoutWeight);
            left -= segment.LayoutWeight;
        }
        return viewModel.Progress;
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

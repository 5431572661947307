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

    /// The text below a reward on the progress bar, such as the number of stars that it requires. Null if there is none.
    protected virtual string? TextBelow(int index) => viewModel.SegmentItemsAmountText(index);

    /// Called when the player clicks a chest between two segments of the progress bar.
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
        foreach (var (index, view) in progressBarSegments.Index())
        {
            view.Object.SetActive(index < segments.Count);
            if (index >= segments.Count) continue;
            view.Object.AnchorMin = view.Object.AnchorMax = new(EndOf(index), .5f);
            view.FitChest(progressBar.Object.Size.X * (EndOf(index) - EndOf(index - 1)));
            UpdateSegmentState(index);
        }
    }

    /// The position at which a segment of the progress bar ends, as a fraction of the bar's length. It is the average of a weighted and an equal division, so
    /// that short segments also have room for their rewards.
    protected float EndOf(int index)
    {
        var segments = viewModel.RewardsInfo;
        return ((index + 1f) / segments.Count + (float)segments.Take(index + 1).Sum(segment => segment.LayoutWeight) / Weight) / 2;
    }

    int Weight => viewModel.RewardsInfo.Sum(segment => segment.LayoutWeight);

    /// The share of the progress bar that is filled. The bar has a segment for each reward, and is filled up to the current segment, and in it according to
    /// the progress.
    float Filled()
    {
        var left = viewModel.Progress * Weight;
        foreach (var (index, segment) in viewModel.RewardsInfo.Index())
        {
            if (left < segment.LayoutWeight) return float.Lerp(EndOf(index - 1), EndOf(index), left / segment.LayoutWeight);
            left -= segment.LayoutWeight;
        }
        return viewModel.Progress;
    }

    protected void UpdateSegmentState(int index) => progressBarSegments.ElementAtOrDefault(index)?.Setup(
        viewModel.RewardsInfo[index], TextBelow(index),
        shouldHideAfterCollect: viewModel.ShouldHideProgressRewardsAfterCollect, shouldShowDivider: index < viewModel.RewardsInfo.Count - 1);

    void AddSegment(int index)
    {
        var segment = ProgressBarSegmentView.Template.Create(progressBar);
        segment.OnCollectSegmentClicked += () => viewModel.CollectSegmentRewardClicked(index);
        segment.OnRewardDividerClicked += OnRewardDividerClicked;
        progressBarSegments.Add(segment);
    }
}

using Game.Rewards;
using Game.StaticData.Colors;

namespace Game.ProgressBars;

/// The way to a row of prizes, as one bar.
public interface ISegmentedProgressBarViewModel
{
    event Action? OnRefreshRequired;
    event Action<int>? OnUpdateSegmentRequired;

    IReadOnlyList<ISegmentData> RewardsInfo { get; }

    /// The first whose end is still ahead.
    ISegmentData? CurrentSegment { get; }

    string CounterText { get; }

    /// From 0 to 1.
    float Progress { get; }

    RgbaColor FillColor { get; }
    bool ShouldHideProgressRewardsAfterCollect { get; }
    bool IsDone { get; }
    PlayerReward? FinalReward { get; }
    bool DidCollectFinalReward { get; }

    /// What it takes to reach its end.
    string? SegmentItemsAmountText(int segmentIndex);

    void CollectSegmentRewardClicked(int segmentIndex);
    void RefreshData();
}

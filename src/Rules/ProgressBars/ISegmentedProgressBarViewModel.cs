using Game.Rewards;
using Game.StaticData.Colors;

namespace Game.ProgressBars;

/// A progress bar that is divided into segments with rewards.
public interface ISegmentedProgressBarViewModel
{
    event Action? OnRefreshRequired;
    event Action<int>? OnUpdateSegmentRequired;

    IReadOnlyList<ISegmentData> RewardsInfo { get; }

    /// The first segment whose goal the player hasn't reached yet. Null if he has reached all.
    ISegmentData? CurrentSegment { get; }

    string CounterText { get; }

    /// How much of the whole progress bar is filled, from 0 to 1.
    float Progress { get; }

    RgbaColor FillColor { get; }
    bool ShouldHideProgressRewardsAfterCollect { get; }
    bool IsDone { get; }
    PlayerReward? FinalReward { get; }
    bool DidCollectFinalReward { get; }

    /// The amount needed to complete a segment of the progress bar. Null if it isn't shown.
    string? SegmentItemsAmountText(int segmentIndex);

    void CollectSegmentRewardClicked(int segmentIndex);
    void RefreshData();
}

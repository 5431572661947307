using Game.Rewards;
using Game.StaticData.Colors;

namespace Game.ProgressBars;

/// A progress bar that is divided into segments with rewards.
public interface ISegmentedProgressBarViewModel
{
    event Action? OnRefreshRequired;
    event Action<int>? OnUpdateSegmentRequired;

    IReadOnlyList<ISegmentData> RewardsInfo { get; }

    /// The first segment of the progress bar whose goal the player hasn't reached yet. Null if he has reached all.
    ISegmentData? CurrentSegment { get; }

    string CounterText { get; }

    /// How much of the progress bar with all its segments is filled, from 0 to 1.
    float Progress { get; }

    RgbaColor FillColor { get; }
    bool ShouldHideProgressRewardsAfterCollect { get; }
    bool IsDone { get; }
    PlayerReward? FinalReward { get; }
    bool DidCollectFinalReward { get; }

    /// The text with the amount, such as a number of stars, that the player needs to complete this segment of the progress bar. Null if the amount isn't
    /// shown.
    string? SegmentItemsAmountText(int segmentIndex);

    void CollectSegmentRewardClicked(int segmentIndex);
    void RefreshData();
}

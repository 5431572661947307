using Game.Rewards;

namespace Game.ProgressBars;

public enum ProgressBarSegmentState { NotCollected, ReadyToCollect, Collected, DividerOnly, RewardDivider, CompletedRewardDivider }

/// A segment of a progress bar, with the reward at its end.
public interface ISegmentData
{
    PlayerReward? Reward { get; }
    ProgressBarSegmentState State { get; set; }

    /// The width of this segment of a progress bar in relation to the others.
    int LayoutWeight { get; }

    string? BadgeText { get; }
}

public sealed record SegmentData(PlayerReward? Reward, ProgressBarSegmentState State, int LayoutWeight = 1, string? BadgeText = null) : ISegmentData
{
    public ProgressBarSegmentState State { get; set; } = State;
}

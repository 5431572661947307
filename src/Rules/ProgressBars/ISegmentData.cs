using Game.Rewards;

namespace Game.ProgressBars;

public enum ProgressBarSegmentState { NotCollected, ReadyToCollect, Collected, DividerOnly, RewardDivider, CompletedRewardDivider }

/// A piece of a bar, with what waits at its end.
public interface ISegmentData
{
    PlayerReward? Reward { get; }
    ProgressBarSegmentState State { get; set; }

    /// Its width, compared with the others.
    int LayoutWeight { get; }

    string? BadgeText { get; }
}

public sealed record SegmentData(PlayerReward? Reward, ProgressBarSegmentState State, int LayoutWeight = 1, string? BadgeText = null) : ISegmentData
{
    public ProgressBarSegmentState State { get; set; } = State;
}

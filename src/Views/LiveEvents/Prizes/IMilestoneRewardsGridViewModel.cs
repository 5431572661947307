using Game.Passes;
using Game.Rewards;

namespace Game.LiveEvents.Prizes;

/// The rewards of an event with the points that they require: those of the player or of his guild.
public interface IMilestoneRewardsGridViewModel
{
    event Action? OnRefresh;

    /// Raised when rewards of the live event were given to the player and can be animated.
    event Action<AnimatedClaimedRewardsEventArgs>? OnAnimatedRewardClaimed;

    IReadOnlyList<IReadOnlyList<IMilestoneRewardViewModel>> Rows { get; }

    /// True if the event has a second row of rewards, which the player unlocks by buying the event's booster.
    bool HasPaidTiers { get; }
    bool HasUnclaimedRewards { get; }

    void ViewEnabled();
    void ViewDisabled();
}

/// The rewards that the player has just claimed for a tier of a live event. `cell` is the one that was clicked.
public readonly record struct AnimatedClaimedRewardsEventArgs(int tierIndex, IReadOnlyList<PlayerReward> rewards, RewardCell cell);

/// A reward of a live event and the points that it requires. There can be an additional reward, which the player unlocks by buying the event's booster.
public interface IMilestoneRewardViewModel
{
    PlayerReward PersonalTierReward { get; }
    PlayerReward? PaidPersonalTierReward => null;
    bool HasDoubleRewards => false;
    bool IsPaidTierUnlocked => false;
    int TargetPoints { get; }

    /// The progress from the previous reward to this one, from 0 to 1.
    float SliderValue { get; }

    RewardStatus GetRewardStatusForTrack(BattlePassTierRewardType rewardTrack);

    /// Called when the player clicks a reward of the live event. Collects it if that is possible now, otherwise shows its details.
    void HandleClicked(RewardCell cell, BattlePassTierRewardType rewardTrack);
}

public enum RewardStatus
{
    InProgress,

    /// The guild has reached the reward, but the player hasn't contributed enough to get it.
    CompletedIneligible,
    Eligible,
    Claimed,
}

static class MilestoneLayoutExtensions
{
    const int MaxInRow = 4, FewerInRow = 3;

    /// Splits an event's rewards into rows of four, if that leaves no incomplete row, otherwise into rows of three. `count` is the number of rewards.
    public static IReadOnlyList<IReadOnlyList<IMilestoneRewardViewModel>> InRows(this IEnumerable<IMilestoneRewardViewModel> prizes, int count) =>
        [.. prizes.Chunk(count % MaxInRow == 0 ? MaxInRow : FewerInRow)];

    public static float Share(int points, int from, int to) => points >= to ? 1 : Math.Max(0, (points - from) / (float)(to - from));
}

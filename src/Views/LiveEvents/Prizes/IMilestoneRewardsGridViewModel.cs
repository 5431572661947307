using Game.Passes;
using Game.Rewards;

namespace Game.LiveEvents.Prizes;

/// Rows of prizes, each at its points: the player's own or those of his guild.
public interface IMilestoneRewardsGridViewModel
{
    event Action? OnRefresh;

    /// They have been given, and may fly.
    event Action<AnimatedClaimedRewardsEventArgs>? OnAnimatedRewardClaimed;

    IReadOnlyList<IReadOnlyList<IMilestoneRewardViewModel>> Rows { get; }

    /// There is a second row of prizes for those who have the booster.
    bool HasPaidTiers { get; }
    bool HasUnclaimedRewards { get; }

    void ViewEnabled();
    void ViewDisabled();
}

/// The cell is the one that was tapped.
public readonly record struct AnimatedClaimedRewardsEventArgs(int tierIndex, IReadOnlyList<PlayerReward> rewards, RewardCell cell);

/// A prize and the points that it asks for, perhaps with one for the booster below it.
public interface IMilestoneRewardViewModel
{
    PlayerReward PersonalTierReward { get; }
    PlayerReward? PaidPersonalTierReward => null;
    bool HasDoubleRewards => false;
    bool IsPaidTierUnlocked => false;
    int TargetPoints { get; }

    /// How far it is from the prize before it to this one, from 0 to 1.
    float SliderValue { get; }

    RewardStatus GetRewardStatusForTrack(BattlePassTierRewardType rewardTrack);

    /// Takes the prize, or tells about it.
    void HandleClicked(RewardCell cell, BattlePassTierRewardType rewardTrack);
}

public enum RewardStatus
{
    InProgress,

    /// Reached, and yet not for this player.
    CompletedIneligible,
    Eligible,
    Claimed,
}

static class MilestoneRowExtensions
{
    const int MostInRow = 4, FewerInRow = 3;

    /// Four stand in a row if that leaves none over.
    public static IReadOnlyList<IReadOnlyList<IMilestoneRewardViewModel>> InRows(this IEnumerable<IMilestoneRewardViewModel> prizes, int count) =>
        [.. prizes.Chunk(count % MostInRow == 0 ? MostInRow : FewerInRow)];

    public static float Share(int points, int from, int to) => points >= to ? 1 : Math.Max(0, (points - from) / (float)(to - from));
}

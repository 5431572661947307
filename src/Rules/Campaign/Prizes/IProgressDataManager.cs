using Game.Rewards;
using Game.StaticData.Colors;

namespace Game.Campaign.Prizes;

/// Rewards for collecting stars in the campaign, separate for each difficulty: several tiers, then a final reward for all stars.
public interface IProgressDataManager
{
    int TotalStarsCountPerTier { get; }
    int TotalStarsCount { get; }

    /// The rewards for collecting the campaign's stars on this difficulty. There are several tiers of rewards; only those of the player's current tier are
    /// returned.
    IReadOnlyList<PlayerReward> GetDifficultyRewards(SagaDifficulty difficulty);

    /// Tells which rewards for the campaign's stars are collected, in the tier of rewards that the player has reached on this difficulty. After the last
    /// tier, the first entry is the final reward.
    IReadOnlyList<bool> GetOrCreateCurrentDifficultyRewardsCollectionData(SagaDifficulty difficulty, int rewardsCount);

    /// Marks a reward for the campaign's stars as collected. The caller must save the game.
    void SaveCurrentDifficultyRewardCollected(SagaDifficulty difficulty, int rewardIndex);

    /// The reward for winning all stars of the campaign on this difficulty. Null if there is none.
    PlayerReward? GetFinalReward(SagaDifficulty difficulty);

    int GetStarsCollectedCount(SagaDifficulty difficulty);
    RgbaColor GetSagaDifficultyColor(SagaDifficulty difficulty);
    bool IncreaseTierLevelIfNeeded(SagaDifficulty difficulty);
    int GetTierLevel(SagaDifficulty difficulty);
    int GetMaxTierLevel(SagaDifficulty difficulty);

    /// The number of a reward for stars won in battles, counted from 1 across all tiers of such rewards. rewardIndex counts from 0 within the tier.
    int GetMilestoneCount(SagaDifficulty difficulty, int tier, int rewardIndex);

    bool IsFinalRewardCollected(SagaDifficulty difficulty);
}

/// The rewards for collecting stars, which the player gets for winning campaign stages.
public interface IStarsProgressDataManager : IProgressDataManager;

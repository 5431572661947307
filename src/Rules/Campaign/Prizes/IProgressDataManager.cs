using Game.Rewards;
using Game.StaticData.Colors;

namespace Game.Campaign.Prizes;

/// A track of prizes for stars, one for each difficulty: tier after tier, then one prize for all stars.
public interface IProgressDataManager
{
    int TotalStarsCountPerTier { get; }
    int TotalStarsCount { get; }

    /// The rewards of the player's present tier.
    IReadOnlyList<PlayerReward> GetDifficultyRewards(SagaDifficulty difficulty);

    /// Which of the tier's rewards are taken. After the last tier the first entry stands for the final prize.
    IReadOnlyList<bool> GetOrCreateCurrentDifficultyRewardsCollectionData(SagaDifficulty difficulty, int rewardsCount);

    /// Saving is the caller's part.
    void SaveCurrentDifficultyRewardCollected(SagaDifficulty difficulty, int rewardIndex);

    /// Null where the track has none.
    PlayerReward? GetFinalReward(SagaDifficulty difficulty);

    int GetStarsCollectedCount(SagaDifficulty difficulty);
    RgbaColor GetSagaDifficultyColor(SagaDifficulty difficulty);
    bool IncreaseTierLevelIfNeeded(SagaDifficulty difficulty);
    int GetTierLevel(SagaDifficulty difficulty);
    int GetMaxTierLevel(SagaDifficulty difficulty);

    /// The number of a prize on the whole track, from 1 on.
    int GetMilestoneCount(SagaDifficulty difficulty, int tier, int rewardIndex);

    bool IsFinalRewardCollected(SagaDifficulty difficulty);
}

/// The campaign's track of prizes.
public interface IStarsProgressDataManager : IProgressDataManager;

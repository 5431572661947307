/*
 * Answers questions about a star track by combining the reward table with the player's record. The
 * table gives the tiers, star totals and prizes, while RecordOf, supplied by the subclass, gives
 * the stars won, the tier reached and the collected marks. Subclasses also decide how a collected
 * reward is saved.
 */
using Game.Rewards;
using Game.StaticData.Colors;

namespace Game.Campaign.Prizes;

/// Rewards for the stars that the player wins in battles, configured by a table. They are divided into tiers. The player stays on one tier unless a subclass
/// overrides this.
public abstract class StarsRewardTrack(StarsProgressRewardsConfig config, SagaDifficultiesConfigObject difficulties) : IProgressDataManager
{
    public int TotalStarsCountPerTier => config.totalStarsPerTier;
    public int TotalStarsCount => config.totalStars;

    public IReadOnlyList<PlayerReward> GetDifficultyRewards(SagaDifficulty difficulty) => config.GetRewards(difficulty, GetTierLevel(difficulty));
    public PlayerReward? GetFinalReward(SagaDifficulty difficulty) => config.finalReward[difficulty];
    public IReadOnlyList<bool> GetOrCreateCurrentDifficultyRewardsCollectionData(SagaDifficulty difficulty, int rewardsCount)
        => RecordOf(difficulty).MarksFor(rewardsCount);
    public abstract void SaveCurrentDifficultyRewardCollected(SagaDifficulty difficulty, int rewardIndex);

    public int GetStarsCollectedCount(SagaDifficulty difficulty) => RecordOf(difficulty).starsCollected;
    public RgbaColor GetSagaDifficultyColor(SagaDifficulty difficulty) => difficulties.UI[difficulty].buttonColor;
    public int GetTierLevel(SagaDifficulty difficulty) => RecordOf(difficulty).tier;
    /// <summary>
    /// This is the number of tiers, one more than the last tier's index: with three tiers, level 3
    /// means that only the final reward remains.
    /// </summary>
    public int GetMaxTierLevel(SagaDifficulty difficulty) => config.GetTierCount(difficulty);

    /// <summary>
    /// Adds up the rewards of all earlier tiers: if tiers 0 and 1 have 4 and 5 rewards, index 0 in
    /// tier 2 is number 10. A negative tier gives 0.
    /// </summary>
    public int GetMilestoneCount(SagaDifficulty difficulty, int tier, int rewardIndex) =>
        tier < 0 ? 0 : Enumerable.Range(0, tier).Sum(before => config.GetRewards(difficulty, before).Count) + rewardIndex + 1;

    public virtual bool IncreaseTierLevelIfNeeded(SagaDifficulty difficulty) => false;
    public virtual bool IsFinalRewardCollected(SagaDifficulty difficulty) => false;

    /// <summary>
    /// A tier raised on the returned record must show in the next call, or the loop in RefreshData
    /// would not end.
    /// </summary>
    protected abstract StarsCollectionData RecordOf(SagaDifficulty difficulty);
}

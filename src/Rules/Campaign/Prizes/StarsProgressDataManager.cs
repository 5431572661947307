using Game.Rewards;
using Game.StaticData.Colors;

namespace Game.Campaign.Prizes;

public sealed class StarsProgressDataManager(IGameProgressManager progress, SagaDifficultiesConfigObject difficulties, StarsProgressRewardsConfig config)
    : IStarsProgressDataManager
{
    public int TotalStarsCountPerTier => config.totalStarsPerTier;
    public int TotalStarsCount => config.totalStars;

    public IReadOnlyList<PlayerReward> GetDifficultyRewards(SagaDifficulty difficulty) => config.GetRewards(difficulty, GetTierLevel(difficulty));

    public IReadOnlyList<bool> GetOrCreateCurrentDifficultyRewardsCollectionData(SagaDifficulty difficulty, int rewardsCount)
    {
        var taken = progress.GetStarsCollectionData(difficulty).starsRewardsCollectionState;
        while (taken.Count < rewardsCount) taken.Add(false);
        return taken;
    }

    public void SaveCurrentDifficultyRewardCollected(SagaDifficulty difficulty, int rewardIndex)
    {
        progress.SaveStarsRewardCollected(difficulty, rewardIndex);
        IncreaseTierLevelIfNeeded(difficulty);
    }

    public PlayerReward? GetFinalReward(SagaDifficulty difficulty) => config.finalReward[difficulty];

    public int GetStarsCollectedCount(SagaDifficulty difficulty) => progress.GetStarsCollectionData(difficulty).starsCollected;

    public LibraryColor GetSagaDifficultyColor(SagaDifficulty difficulty) => difficulties.UI[difficulty].buttonColor;

    public bool IncreaseTierLevelIfNeeded(SagaDifficulty difficulty)
    {
        var record = progress.GetStarsCollectionData(difficulty);
        var prizes = GetDifficultyRewards(difficulty).Count;
        if (record.tier >= GetMaxTierLevel(difficulty) || GetOrCreateCurrentDifficultyRewardsCollectionData(difficulty, prizes).Take(prizes).Contains(false)) return false;
        record.tier++;
        record.starsRewardsCollectionState.Clear();
        return true;
    }

    public int GetTierLevel(SagaDifficulty difficulty) => progress.GetStarsCollectionData(difficulty).tier;

    public int GetMaxTierLevel(SagaDifficulty difficulty) => config.GetTierCount(difficulty);

    public int GetMilestoneCount(SagaDifficulty difficulty, int tier, int rewardIndex) =>
        tier < 0 ? 0 : Enumerable.Range(0, tier).Sum(before => config.GetRewards(difficulty, before).Count) + rewardIndex + 1;

    public bool IsFinalRewardCollected(SagaDifficulty difficulty) =>
        progress.GetStarsCollectionData(difficulty) is { starsRewardsCollectionState: [true, ..] } record
        && record.starsCollected == TotalStarsCount && record.tier == GetMaxTierLevel(difficulty);
}

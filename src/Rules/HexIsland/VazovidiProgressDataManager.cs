using Game.Analytics;
using Game.Campaign;
using Game.Campaign.Prizes;
using Game.Completion;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;
using Infrastructure.Content;

namespace Game.HexIsland;

/// The prizes for stars on each island: a single tier.
[Table("island/stars.json")]
public sealed class IslandStars : StarsProgressRewardsConfig;

public interface IVazovidiProgressDataManager : IProgressDataManager
{
    /// Those of both difficulties, whether or not there are stars enough.
    IEnumerable<(PlayerReward Reward, SagaDifficulty Difficulty)> GetPossibleRewards(bool shouldIncludeCollected);
}

public sealed class VazovidiProgressDataManager(IVazovidiManager island, SagaDifficultiesConfigObject difficulties, IslandStars config) : IVazovidiProgressDataManager
{
    public int TotalStarsCountPerTier => config.totalStarsPerTier;
    public int TotalStarsCount => config.totalStars;

    public IReadOnlyList<PlayerReward> GetDifficultyRewards(SagaDifficulty difficulty) => config.GetRewards(difficulty, GetTierLevel(difficulty));

    public IReadOnlyList<bool> GetOrCreateCurrentDifficultyRewardsCollectionData(SagaDifficulty difficulty, int rewardsCount)
    {
        var taken = island.GetProgressCollectionData(difficulty).starsRewardsCollectionState;
        while (taken.Count < rewardsCount) taken.Add(false);
        return taken;
    }

    public void SaveCurrentDifficultyRewardCollected(SagaDifficulty difficulty, int rewardIndex) => island.SaveProgressionRewardCollected(difficulty, rewardIndex);

    /// The tier lasts as long as the island.
    public bool IncreaseTierLevelIfNeeded(SagaDifficulty difficulty) => false;
    public PlayerReward? GetFinalReward(SagaDifficulty difficulty) => null;
    public bool IsFinalRewardCollected(SagaDifficulty difficulty) => false;

    public int GetStarsCollectedCount(SagaDifficulty difficulty) => island.GetProgressCollectionData(difficulty).starsCollected;
    public LibraryColor GetSagaDifficultyColor(SagaDifficulty difficulty) => difficulties.UI[difficulty].buttonColor;
    public int GetTierLevel(SagaDifficulty difficulty) => island.GetProgressCollectionData(difficulty).tier;
    public int GetMaxTierLevel(SagaDifficulty difficulty) => config.GetTierCount(difficulty);
    public int GetMilestoneCount(SagaDifficulty difficulty, int tier, int rewardIndex) => tier < 0 ? 0 : tier * config.GetRewards(difficulty, tier).Count + rewardIndex + 1;

    public IEnumerable<(PlayerReward Reward, SagaDifficulty Difficulty)> GetPossibleRewards(bool shouldIncludeCollected) =>
        from difficulty in SagaDifficultyExtensions.VazovidiDifficulties
        from prize in GetDifficultyRewards(difficulty).Index()
        where shouldIncludeCollected || !island.GetProgressCollectionData(difficulty).starsRewardsCollectionState.ElementAtOrDefault(prize.Index)
        select (prize.Item, difficulty);
}

public sealed class VazovidiSegmentedProgressBarViewModel(
    IVazovidiProgressDataManager track, IVazovidiDifficultyHolder shown, IVazovidiManager island, ISimpleRewardsHandler rewards, ISaveGameService saves, IAnalyticsManager analytics)
    : DifficultyBasedSegmentedProgressBarViewModel(track, shown, rewards, saves)
{
    protected override string RewardSource => "VazovidiMilestone";

    protected override void ReportRewardCollectedAnalytics(SagaDifficulty difficulty, int milestone, int stars) =>
        analytics.ReportCollectVazovidiStarsMilestone(island.CurrCycleData.analyticsName, difficulty, milestone, stars);
}

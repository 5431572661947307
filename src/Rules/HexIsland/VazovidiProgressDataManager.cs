using Game.Analytics;
using Game.Campaign;
using Game.Campaign.Prizes;
using Game.Completion;
using Game.Rewards;
using Game.Saves;
using Infrastructure.Content;

namespace Game.HexIsland;

/// The rewards for collecting stars on the Mystery Island.
[Table("island/stars.json")]
public sealed class IslandStarRewardsConfig : StarsProgressRewardsConfig;

public interface IVazovidiProgressDataManager : IProgressDataManager
{
    /// The rewards for collecting stars on the Mystery Island on both difficulties, whether or not the player has enough stars for them.
    IEnumerable<(PlayerReward Reward, SagaDifficulty Difficulty)> GetPossibleRewards(bool shouldIncludeCollected);
}

/// Manages the rewards for the stars that the player earns on the Mystery Island, which are reset with each cycle of the island.
public sealed class VazovidiProgressDataManager(IVazovidiManager island, SagaDifficultiesConfigObject difficulties, IslandStarRewardsConfig config)
    : StarsRewardTrack(config, difficulties), IVazovidiProgressDataManager
{
    public override void SaveCurrentDifficultyRewardCollected(SagaDifficulty difficulty, int rewardIndex)
        => island.SaveProgressionRewardCollected(difficulty, rewardIndex);

    public IEnumerable<(PlayerReward Reward, SagaDifficulty Difficulty)> GetPossibleRewards(bool shouldIncludeCollected) =>
        from difficulty in SagaDifficultyExtensions.VazovidiDifficulties
        from prize in GetDifficultyRewards(difficulty).Index()
        where shouldIncludeCollected || !RecordOf(difficulty).starsRewardsCollectionState.ElementAtOrDefault(prize.Index)
        select (prize.Item, difficulty);

    protected override StarsCollectionData RecordOf(SagaDifficulty difficulty) => island.GetProgressCollectionData(difficulty);
}

public sealed class VazovidiSegmentedProgressBarViewModel(
    IVazovidiProgressDataManager track, IVazovidiDifficultyHolder shown, IVazovidiManager island,
    ISimpleRewardsHandler rewards, ISaveGameService saves, IAnalyticsManager analytics)
    : DifficultyBasedSegmentedProgressBarViewModel(track, shown, rewards, saves)
{
    protected override string RewardSource => "VazovidiMilestone";

    protected override void ReportRewardCollectedAnalytics(SagaDifficulty difficulty, int milestone, int stars) =>
        analytics.ReportCollectVazovidiStarsMilestone(island.CurrCycleData.analyticsName, difficulty, milestone, stars);
}

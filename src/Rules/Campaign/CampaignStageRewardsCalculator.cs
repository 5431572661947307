/*
 * Supplies the campaign's blitz and first-time rewards to the base calculator, which gets them
 * through two overrides. Both read the stage's data for one difficulty and pass rewards through
 * GetCopy instead of handing on the configured instances.
 */
using Game.Characters;
using Game.Players.Boosts;
using Game.Rewards;
using Game.Stages;
using Game.Stages.Earnings;
using Game.StaticData.Economy;

namespace Game.Campaign;

public sealed class CampaignStageRewardsCalculator(
    ICharacterFactory characters, GameEconomyDataObject economy, IRewardDataContainer bundles, IXpBoostManager xpBoosts, FtueRewardsDataObject firstRewards,
    IRewardsMutator mutator) : BaseBattleStageRewardsCalculator<CampaignStageData>(characters, economy, bundles, xpBoosts, firstRewards, mutator)
{
    /// <summary>
    /// Null stands for no blitz rewards: a missing definition and an empty reward list both fail
    /// the pattern.
    /// </summary>
    protected override List<PlayerReward>? GetBlitzRewards(CampaignStageData stageData, SagaDifficulty difficulty) =>
        stageData.BlitzDefinitions[difficulty] is { Rewards: [_, ..] rewards } ? [.. rewards.Select(reward => reward.GetCopy())] : null;

    /// <summary>
    /// Hero rewards are built anew from their itemId by CreateHeroReward.
    /// </summary>
    protected override List<PlayerReward> GetSpecificFirstTimeRewards(CampaignStageData stageData, SagaDifficulty difficulty) =>
    [
        .. from reward in stageData.PerDifficultyRewardsConfiguration[difficulty].FirstTimeOnlyRewards
           select reward.rewardType == RewardType.hero ? CreateHeroReward(reward.itemId) : reward.GetCopy(),
    ];
}

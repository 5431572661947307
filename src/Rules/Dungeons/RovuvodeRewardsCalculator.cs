/*
 * Adapts the reward calculation of the base class to dungeons. Rewards from the base class or the
 * stage configuration go through AdjustRewardsToRovuvodeType, which fits them to the dungeon's
 * type. Portal stages also pay per wave: WavesOf supplies the wave configurations both for the
 * preview of possible amounts and for the actual payout. The preview shows the range of each wave,
 * whereas the payout draws one amount by weight for each cleared wave.
 */
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Players.Boosts;
using Game.Rewards;
using Game.Stages;
using Game.Stages.Earnings;
using Game.StaticData.Economy;
using Game.StaticData.Tables;
using Infrastructure.Enums;

namespace Game.Dungeons;

/// Calculates the rewards of dungeon battles, based on those of the campaign. In portal battles, where groups of enemies arrive through a portal, there are
/// additional rewards for each defeated group.
public sealed class RovuvodeRewardsCalculator(
    ICharacterFactory characters, GameEconomyDataObject economy, IRewardDataContainer bundles, IXpBoostManager xpBoosts, FtueRewardsDataObject firstRewards,
    IRewardsMutator mutator, IRovuvodeDefinitionProvider dungeons)
    : BaseBattleStageRewardsCalculator<RovuvodeStageData>(characters, economy, bundles, xpBoosts, firstRewards, mutator)
{
    /// <summary>
    /// The constructor parameter is also passed to the base class. This field hides it in the
    /// methods below, so that the parameter isn't captured a second time.
    /// </summary>
    readonly IRewardDataContainer bundles = bundles;

    public override void AdjustRewardsForDisplay(List<PlayerReward> rewards, RovuvodeStageData stageData, SagaDifficulty difficulty)
    {
        // For display the base class goes first and the dungeon's adjustment sees its result. For
        // collection the order is reversed, so the base class works on rewards already fitted to
        // the dungeon.
        base.AdjustRewardsForDisplay(rewards, stageData, difficulty);
        rewards.AdjustRewardsToRovuvodeType(stageData.RovuvodeType);
    }

    public override void AdjustRewardsForCollection(List<PlayerReward> rewards, RovuvodeStageData stageData, SagaDifficulty difficulty)
    {
        rewards.AdjustRewardsToRovuvodeType(stageData.RovuvodeType, forCollection: true);
        base.AdjustRewardsForCollection(rewards, stageData, difficulty);
    }

    public override IReadOnlyList<IReadOnlyList<RewardProbability>> GetRewardProbabilities(RovuvodeStageData stageData, SagaDifficulty difficulty) =>
    [
        .. base.GetRewardProbabilities(stageData, difficulty).Select(bundle =>
        {
            // The adjustment changes a list in place, so it gets a new list and the one from the
            // base class keeps its entries.
            List<RewardProbability> own = [.. bundle];
            own.AdjustRewardsToRovuvodeType(stageData.RovuvodeType);
            return own;
        }),
    ];

    public override IReadOnlyList<RewardWithRange> GetRangedPossibleRewards(RovuvodeStageData stageData, SagaDifficulty difficulty)
    {
        List<RewardWithRange> rewards = [];
        if (stageData.IsPortalStage)
            foreach (var wave in WavesOf(stageData, difficulty))
            {
                // If a wave can give 2, 3 or 5 pieces, the range is 2 to 5. The reward is marked
                // as guaranteed because a cleared wave pays out some amount.
                var (fewest, most) = wave.WeightedAmounts.GetMinMax();
                rewards.MergeOrAddReward(new(wave.Reward) { isGuaranteed = true }, fewest, most);
            }
        else if (stageData.RovuvodeCategory is RovuvodeCategory.Potions or RovuvodeCategory.DragonFood or RovuvodeCategory.SeasonalBoss)
            rewards.AddRange(bundles.GetPossibleRangedRewards(stageData.PerDifficultyRewardsConfiguration[difficulty].RewardBundles)
                .SelectMany(group => group.Rewards));
        // Artifact and accessory dungeons without a portal arrive here with an empty list, as
        // neither branch above adds anything for them.
        rewards.AdjustRewardsToRovuvodeType(stageData.RovuvodeType);
        return rewards;
    }

    /// <summary>
    /// Dungeons have blitz targets but no rewards for them here, so a call is logged as an error
    /// and yields an empty list.
    /// </summary>
    protected override List<PlayerReward> GetBlitzRewards(RovuvodeStageData stageData, SagaDifficulty difficulty) =>
        SwitchCaseUtils.LogErrorAndReturn<List<PlayerReward>>(
            "RovuvodeRewardsCalculator.GetBlitzRewards: Blitz rewards are not supported for this game mode.", []);

    protected override List<PlayerReward> GetSpecificFirstTimeRewards(RovuvodeStageData stageData, SagaDifficulty difficulty)
    {
        // Copies are needed because the rewards come from the stage's configuration. Adjusting the
        // configured objects themselves would carry over into later calls.
        List<PlayerReward> rewards = [.. stageData.PerDifficultyRewardsConfiguration[difficulty].FirstTimeOnlyRewards.Select(reward => reward.GetCopy())];
        rewards.AdjustRewardsToRovuvodeType(stageData.RovuvodeType);
        return rewards;
    }

    /// <summary>
    /// In portal battles the ratio counts the spawned enemies instead of using the base
    /// calculation.
    /// </summary>
    protected override float CalculateEnemyKilledRatio(BattleInfo battleInfo) =>
        battleInfo.IsPortalBattle ? battleInfo.PortalSpawnsKillRatio : base.CalculateEnemyKilledRatio(battleInfo);

    /// Adds the rewards for the beaten waves of a portal, even after a defeat.
    protected override void AddSpecificCompletionRewards(RovuvodeStageData stageData, List<PlayerReward> resultBuffer, BattleInfo battleInfo, bool isDefeat)
    {
        if (!stageData.IsPortalStage) return;
        // A wave pays if its TurnIndex is among the cleared summon turns. If that collection is
        // null, no wave pays.
        foreach (var wave in WavesOf(stageData, battleInfo.difficulty).Where(wave => battleInfo.SummonTurnsCleared?.Contains(wave.TurnIndex) == true))
        {
            var found = new PlayerReward(wave.Reward) { amount = wave.WeightedAmounts.PickByWeights()!.Value };
            // Similar rewards are joined into one entry: 3 pieces in the buffer and 2 from this
            // wave become 5.
            if (resultBuffer.Find(found.IsSimilarReward) is { } same) same.amount += found.amount;
            else resultBuffer.Add(found);
        }
        // Only a defeat is adjusted here, and this covers the whole buffer, including rewards that
        // were in it before the waves.
        if (isDefeat) resultBuffer.AdjustRewardsToRovuvodeType(stageData.RovuvodeType, forCollection: true);
    }

    /// <summary>
    /// The enemy definition of the difficulty sets the number of waves. If it has 3, only the first
    /// 3 configurations are used, so harder difficulties can have more paying waves.
    /// </summary>
    IReadOnlyList<PortalWaveConfig> WavesOf(RovuvodeStageData stage, SagaDifficulty difficulty)
        => dungeons.GetWaveConfigForStage(stage, stage.EnemyDefinition(difficulty).Waves.Count);
}

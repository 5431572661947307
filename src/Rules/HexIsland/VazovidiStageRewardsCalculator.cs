/*
 * Adapts the shared battle reward calculation to island stages. A victory goes through the base
 * class, which is given copies of the stage's first-time rewards and no blitz rewards, while a
 * defeat skips it. Both adjusting methods drop gold entries with an amount of 0, but at different
 * points relative to the base class.
 */
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Players.Boosts;
using Game.Rewards;
using Game.Stages;
using Game.Stages.Earnings;
using Game.StaticData.Economy;

namespace Game.HexIsland;

/// Calculates the rewards of battles on the Mystery Island. A defeat costs nothing and gives nothing.
public sealed class VazovidiStageRewardsCalculator(
    ICharacterFactory characters, GameEconomyDataObject economy, IRewardDataContainer bundles,
    IXpBoostManager xpBoosts, FtueRewardsDataObject firstRewards, IRewardsMutator mutator)
    : BaseBattleStageRewardsCalculator<VazovidiStageData>(characters, economy, bundles, xpBoosts, firstRewards, mutator)
{
    public override BattleStageRewards CalculateRewards(BattleInfo battleInfo, bool isFirstTime, bool victorious, bool isFirstBlitzVictory) =>
        victorious ? base.CalculateRewards(battleInfo, isFirstTime, victorious, isFirstBlitzVictory) : new(0, [], []);

    /// Removes gold from the displayed rewards if the stage gives none, like those with the bosses of the Mystery Island.
    public override void AdjustRewardsForDisplay(List<PlayerReward> rewards, VazovidiStageData stageData, SagaDifficulty difficulty)
    {
        // The base class goes first, so empty gold entries it leaves are removed from the display
        // too.
        base.AdjustRewardsForDisplay(rewards, stageData, difficulty);
        rewards.RemoveAll(IsNothing);
    }

    public override void AdjustRewardsForCollection(List<PlayerReward> rewards, VazovidiStageData stageData, SagaDifficulty difficulty)
    {
        // Here the base class receives the list already without empty gold entries.
        rewards.RemoveAll(IsNothing);
        base.AdjustRewardsForCollection(rewards, stageData, difficulty);
    }

    protected override List<PlayerReward>? GetBlitzRewards(VazovidiStageData stageData, SagaDifficulty difficulty) => null;

    /// <summary>
    /// Copies keep later adjustments of the rewards from changing the stage's configuration.
    /// </summary>
    protected override List<PlayerReward> GetSpecificFirstTimeRewards(VazovidiStageData stageData, SagaDifficulty difficulty) =>
        [.. stageData.PerDifficultyRewardsConfiguration[difficulty].FirstTimeOnlyRewards.Select(reward => reward.GetCopy())];

    /// <summary>
    /// Matches gold only; another reward with amount 0 stays in the list.
    /// </summary>
    static bool IsNothing(PlayerReward reward) => reward is { rewardType: RewardType.gold, amount: 0 };
}

/*
 * Writes pass rewards directly into the player's saved data, without going through a pass manager.
 * Give and TakeBack both fetch the progress of the saved current cycle through RunningCycle and
 * change it in place: points, subscription state or bonus percentages.
 */
using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;

namespace Game.Passes;

/// Books what belongs to a pass in the cycle that runs.
sealed class PassGrant() : RewardGrant(RewardType.PassPoints, RewardType.PremiumPass, RewardType.ElitePass, RewardType.GlobalBonus)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        var cycle = RunningCycle(player, reward.PassType);
        if (reward.rewardType == RewardType.PassPoints) cycle.totalPointsGained += reward.amount;
        else if (reward.rewardType == RewardType.PremiumPass) cycle.subscriptionState = PassSubscriptionState.Premium;
        else if (reward.rewardType == RewardType.ElitePass) cycle.subscriptionState = PassSubscriptionState.Elite;
        else if (reward.PassType == PassType.DragonPass) cycle.extraDragonFoodMultiplierPercentage += Math.Max(0, reward.amount);
        else if (reward.PassType == PassType.BattlePass)
        {
            // One amount raises both percentages, and repeated bonuses add up: 10 and then 5 give
            // 15. Negative amounts count as 0, so they can't lower a bonus.
            cycle.extraGoldMultiplierPercentage += Math.Max(0, reward.amount);
            cycle.extraXpMultiplierPercentage += Math.Max(0, reward.amount);
        }
        return true;
    }

    public override void TakeBack(IPlayer player, PlayerReward reward)
    {
        var cycle = RunningCycle(player, reward.PassType);
        // Stops at 0: taking back 50 points from 30 leaves 0, not -20.
        if (reward.rewardType == RewardType.PassPoints) cycle.totalPointsGained = Math.Max(0, cycle.totalPointsGained - reward.amount);
        else if (reward.rewardType == RewardType.GlobalBonus)
            cycle.extraGoldMultiplierPercentage = cycle.extraXpMultiplierPercentage = cycle.extraDragonFoodMultiplierPercentage = 0;
        else cycle.subscriptionState = PassSubscriptionState.Free;
    }

    /// <summary>
    /// The saved cycle number decides which cycle is meant, not the clock. Progress that doesn't
    /// exist yet is created, so a reward can be booked before anything else has happened in the
    /// cycle.
    /// </summary>
    static BattlePassRunningCycleData RunningCycle(IPlayer player, PassType type)
    {
        var pass = player.data.GetPassSaveData(type);
        return pass.perCycleData.CreateIfMissing(pass.currentCycleNumber);
    }
}

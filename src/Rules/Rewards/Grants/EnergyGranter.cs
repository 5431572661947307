/*
 * Adds energy, refreshes energy caps and takes energy back. Give sends cap rewards to RefreshCap
 * and handles plain energy itself. Each path finds its manager through EnergyOf, by the reward's
 * item id, and refuses the reward with a warning and false if there is none.
 */
using Game.Analytics;
using Game.Players;
using Game.Players.Energy;
using Game.Wording;
using Infrastructure.Logging;

namespace Game.Rewards.Grants;

sealed class EnergyGranter(IEnergyManagerProvider energies, IAnalyticsManager analytics) : RewardGranterBase(RewardType.energy, RewardType.energyCap)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        // Has to come before the general lookup, because RefreshCap also rejects an energy type
        // that can still receive plain energy.
        if (reward.rewardType == RewardType.energyCap) return RefreshCap(reward);
        if (EnergyOf(reward) is not { } energy)
        {
            VududuzLogger.LogWarning($"EnergyType for reward.itemId ({reward.itemId}) was null, skipping this reward");
            return false;
        }
        energy.AddEnergy(reward.amount);
        analytics.ReportEnergyGained(reward.amount, energy.Type, source.source, energy.EnergyRemaining, source.details);
        return true;
    }

    /// <summary>
    /// A cap refresh isn't undone, and an unknown item id is ignored without a warning.
    /// </summary>
    public override void TakeBack(IPlayer player, PlayerReward reward)
    {
        if (reward.rewardType == RewardType.energy) EnergyOf(reward)?.UseEnergy(reward.amount, "");
    }

    /// Updates the cap of the energy to which the reward belongs. False for energy whose cap can't change, such as that of the towers arena.
    bool RefreshCap(PlayerReward reward)
    {
        var energy = EnergyOf(reward);
        if (energy is null or { Type: IPlayerEnergyManager.EnergyType.TowersArena })
        {
            // The logged type is empty if the item id has no energy, and TowersArena if its cap
            // was refused.
            VududuzLogger.LogWarning($"EnergyType for itemId ({reward.itemId}) was invalid ({energy?.Type}), skipping this reward");
            return false;
        }
        energy.RefreshEnergyCap();
        return true;
    }

    IPlayerEnergyManager? EnergyOf(PlayerReward reward)
        => GameConsts.Energy.EnergyTypeForItemId(reward.itemId) is { } type ? energies.GetEnergyManager(type) : null;
}

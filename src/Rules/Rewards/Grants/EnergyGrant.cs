/*
 * Adds energy or refreshes its cap, depending on the reward's type. Both paths first get the
 * energy manager through EnergyOf, which maps the reward's item id to an energy type. The manager
 * comes from the provider, not from the `player` argument.
 */
using Game.Analytics;
using Game.Players;
using Game.Players.Energy;
using Game.Wording;
using Infrastructure.Logging;

namespace Game.Rewards.Grants;

sealed class EnergyGrant(IEnergyManagerProvider energies, IAnalyticsManager analytics) : RewardGrant(RewardType.energy, RewardType.energyCap)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        if (EnergyOf(reward) is not { } energy)
        {
            VududuzLogger.LogWarning($"EnergyType for reward.itemId ({reward.itemId}) was null, skipping this reward");
            return false;
        }
        if (reward.rewardType == RewardType.energyCap)
        {
            energy.RefreshEnergyCap();
            return true;
        }
        energy.AddEnergy(reward.amount);
        analytics.ReportEnergyGained(reward.amount, energy.Type, source.source, energy.EnergyRemaining, source.details);
        return true;
    }

    /// <summary>
    /// Takes back only plain energy. A cap reward, or an item id without an energy type, changes
    /// nothing.
    /// </summary>
    public override void TakeBack(IPlayer player, PlayerReward reward)
    {
        if (reward.rewardType == RewardType.energy) EnergyOf(reward)?.UseEnergy(reward.amount, "");
    }

    IPlayerEnergyManager? EnergyOf(PlayerReward reward) => GameConsts.Energy.EnergyTypeForItemId(reward.itemId) is { } type ? energies.GetEnergyManager(type) : null;
}

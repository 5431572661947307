/*
 * Gives extra energy in three ways: for diamonds, for a refill item and for a watched
 * advertisement. Price, amount and daily limit come from the configuration of the energy type,
 * combined with the number of purchases that the energy manager counts. The item and diamond paths
 * change the player inside a save transaction and fire EnergyRefilledSignal after it has ended.
 * The advertisement path gives its reward in the callback End instead.
 */
using Game.Ads;
using Game.Analytics;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.Wording;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Players.Energy;

public sealed class GetMoreEnergyHelper(
    ILocalPlayerProvider players, EnergyConfiguration configuration, ISaveGameService saves, IProjectContextSignalBus signals, IAnalyticsManager analytics,
    IAdsManager ads) : IGetMoreEnergyHelper
{
    /// <summary>
    /// With a maximum of 3, the limit is reached at the third purchase of the day. In this class it
    /// only restricts TryBuyWithDiamonds, not refill items or advertisements.
    /// </summary>
    public bool DidReachRefillLimit(IPlayerEnergyManager energyManager)
        => energyManager.DailyEnergyPurchases >= configuration.GetForType(energyManager.Type).maxRefillsPerDay;

    public int GetEnergyPopupCostInDiamonds(IPlayerEnergyManager energyManager, int ahead = 0)
    {
        var multipliers = energyManager.RefillRepeatedMultiplier;
        // The index stops at the last multiplier, so the list needs at least one entry. With a
        // cost of 50, multipliers 1, 2 and 4, and one purchase today, the price is 100; with
        // `ahead` = 5 it is 200.
        return configuration.GetForType(energyManager.Type).popup.diamondCost
            * multipliers[Math.Min(energyManager.DailyEnergyPurchases + ahead, multipliers.Count - 1)];
    }

    public int GetAmountOnSale(IPlayerEnergyManager energyManager) =>
        energyManager.Type == IPlayerEnergyManager.EnergyType.PVE ? energyManager.EnergyCap : configuration.GetForType(energyManager.Type).popup.amount;

    public bool TryUseRefill(IPlayerEnergyManager energyManager)
    {
        var (player, id) = (players.LocalPlayer!, GameConsts.Energy.EnergyRefillItemId(energyManager.Type));
        if (player.data.consumableItems.Find(item => item.itemID == id && item.itemAmount > 0) is not { } refill) return false;
        using (saves.BeginTransaction())
        {
            player.SubtractItemFromInventory(refill.type, id, 1);
            player.UseRefillEnergyItem(energyManager.Type);
        }
        signals.TryFire(new EnergyRefilledSignal(energyManager.Type, energyManager.EnergyCap));
        return true;
    }

    public bool TryBuyWithDiamonds(IPlayerEnergyManager energyManager)
    {
        // The price is read before the purchase is counted, since the count selects the
        // multiplier.
        var (player, type, price) = (players.LocalPlayer!, energyManager.Type, GetEnergyPopupCostInDiamonds(energyManager));
        if (DidReachRefillLimit(energyManager) || player.diamonds < price) return false;
        var amount = GetAmountOnSale(energyManager);
        using (saves.BeginTransaction())
        {
            // A failed payment returns before the count and the energy have changed.
            if (!player.TrySpend(PurchaseCurrency.Diamonds, price, GameConsts.Analytics.Sinks.EnergyTypeToSink(type))) return false;
            energyManager.IncreaseDailyEnergyPurchases();         // counted first, since listeners of the energy read the next price
            energyManager.AddEnergy(amount);
        }
        analytics.ReportEnergyGained(amount, type, "BuyEnergy", energyManager.EnergyRemaining, null);
        signals.TryFire(new EnergyRefilledSignal(type, amount));
        return true;
    }

    public bool ShowFreeEnergyAd(IPlayerEnergyManager energyManager, Action<AdCompletedResultArgs>? onComplete = null)
    {
        var type = energyManager.Type;
        var reward = new PlayerReward(RewardType.energy, configuration.GetForType(type).watchAdEnergyGain, GameConsts.Energy.EnergyItemId(type));
        return ads.ShowRewardedVideo(AdPlacements.PLACEMENT_FREE_ENERGY, End, recoverableRewards: [reward]);

        // Gives the energy after the advertisement. If that fails, the reward isn't marked as accepted, so that it can be recovered later.
        void End(AdCompletedResultArgs end)
        {
            if (end.result == AdsResult.RewardPlayer) SafeInvoker.Run(() =>
            {
                players.LocalPlayer!.CollectReward(reward, new(GameConsts.Energy.ENERGY_AD_SOURCE), shouldSave: true);
                ads.NotifyRewardAccepted(end);
                signals.TryFire(new EnergyRefilledSignal(type, reward.amount));
            });
            // Runs separately from the reward, so that the caller still gets its callback if
            // giving the reward throws.
            SafeInvoker.Run(() => onComplete?.Invoke(end));
        }
    }
}

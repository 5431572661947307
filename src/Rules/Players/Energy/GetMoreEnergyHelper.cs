using Game.Analytics;
using Game.Saves;
using Game.Shop;
using Game.Wording;
using Infrastructure.Signals;

namespace Game.Players.Energy;

public sealed class GetMoreEnergyHelper(
    ILocalPlayerProvider players, EnergyConfiguration configuration, ISaveGameService saves, IProjectContextSignalBus signals, IAnalyticsManager analytics)
    : IGetMoreEnergyHelper
{
    public bool DidReachRefillLimit(IPlayerEnergyManager energyManager) => energyManager.DailyEnergyPurchases >= configuration.GetForType(energyManager.Type).maxRefillsPerDay;

    public int GetEnergyPopupCostInDiamonds(IPlayerEnergyManager energyManager)
    {
        var multipliers = energyManager.RefillRepeatedMultiplier;
        return configuration.GetForType(energyManager.Type).popup.diamondCost * multipliers[Math.Min(energyManager.DailyEnergyPurchases, multipliers.Count - 1)];
    }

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
        var (player, type, price) = (players.LocalPlayer!, energyManager.Type, GetEnergyPopupCostInDiamonds(energyManager));
        if (DidReachRefillLimit(energyManager) || player.diamonds < price) return false;
        var amount = type == IPlayerEnergyManager.EnergyType.PVE ? energyManager.EnergyCap : configuration.GetForType(type).popup.amount;
        using (saves.BeginTransaction())
        {
            if (!player.TrySpend(PurchaseCurrency.Diamonds, price, GameConsts.Analytics.Sinks.EnergyTypeToSink(type))) return false;
            energyManager.IncreaseDailyEnergyPurchases();         // first: who hears of the energy asks for the next price
            energyManager.AddEnergy(amount);
        }
        analytics.ReportEnergyGained(amount, type, "BuyEnergy", energyManager.EnergyRemaining, null);
        signals.TryFire(new EnergyRefilledSignal(type, amount));
        return true;
    }
}

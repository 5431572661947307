using Game.Analytics;
using Game.Shop;
using Game.Wording;

namespace Game.Players.Energy;

public sealed class GetMoreEnergyHelper(ILocalPlayerProvider players, EnergyConfiguration configuration, IAnalyticsManager analytics) : IGetMoreEnergyHelper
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
        player.SubtractItemFromInventory(refill.type, id, 1);
        player.UseRefillEnergyItem(energyManager.Type);
        return true;
    }

    public bool TryBuyWithDiamonds(IPlayerEnergyManager energyManager)
    {
        var type = energyManager.Type;
        if (DidReachRefillLimit(energyManager)
            || !players.LocalPlayer!.TrySpend(PurchaseCurrency.Diamonds, GetEnergyPopupCostInDiamonds(energyManager), GameConsts.Analytics.Sinks.EnergyTypeToSink(type))) return false;
        var amount = type == IPlayerEnergyManager.EnergyType.PVE ? energyManager.EnergyCap : configuration.GetForType(type).popup.amount;
        energyManager.AddEnergy(amount);
        analytics.ReportEnergyGained(amount, type, "BuyEnergy", energyManager.EnergyRemaining, null);
        energyManager.IncreaseDailyEnergyPurchases();
        return true;
    }
}

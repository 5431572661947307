/*
 * Charges the local player for one more step of hero space and raises the cap within one save
 * transaction, then reports the purchase to analytics.
 */
using Game.Analytics;
using Game.Players;
using Game.Saves;
using Game.Shop;

namespace Game.GetMore;

/// Sells additional space for heroes, after castle and houses have been fully upgraded.
public sealed class ArmyCapUpgradeService(ILocalPlayerProvider players, IArmyCapSizeManager army, ISaveGameService saves, IAnalyticsManager analytics)
{
    const string Sink = "ExpandArmySizeCap";

    public int CostIn(PurchaseCurrency currency) => currency == PurchaseCurrency.Diamonds ? army.NextUpgradeCostInDiamonds : army.NextUpgradeCostInGold;

    public bool TryBuy(PurchaseCurrency currency)
    {
        // Both are read before UpgradeCap, because the report needs the old cap and the price
        // paid, not the price of the next upgrade.
        var (before, cost) = (army.CurrentArmyCap, CostIn(currency));
        if (!army.IsEmpireArmyCapMaxedOut) return false;
        using (saves.BeginTransaction())
        {
            if (players.LocalPlayer?.TrySpend(currency, cost, Sink) != true) return false;
            army.UpgradeCap();
        }
        analytics.ReportArmyCapIncrease(before, army.CurrentArmyCap, currency == PurchaseCurrency.Diamonds, cost);
        return true;
    }
}

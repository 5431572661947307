using Game.Analytics;
using Game.Players;
using Game.Saves;
using Game.Shop;

namespace Game.GetMore;

/// More room for heroes, for sale once castle and houses have given all they can.
public sealed class ArmyCapUpgradeService(ILocalPlayerProvider players, IArmyCapSizeManager army, ISaveGameService saves, IAnalyticsManager analytics)
{
    const string Sink = "ExpandArmySizeCap";

    public int CostIn(PurchaseCurrency currency) => currency == PurchaseCurrency.Diamonds ? army.NextUpgradeCostInDiamonds : army.NextUpgradeCostInGold;

    public bool TryBuy(PurchaseCurrency currency)
    {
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

/*
 * Reports a purchase in the dragon shop to analytics, with the reward and the amount that the
 * caller says is owned.
 */
using Game.Analytics;
using Game.Rewards;

namespace Game.Dragons;

public static class DragonShopAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportDragonShopPurchase(PlayerReward reward, int ownedAmount) => analytics.Report("DragonShopPurchase",
            ("ItemId", reward.itemId), ("ItemName", reward.AnalyticsName), ("Amount", reward.amount), ("Owned", ownedAmount), ("Currency", "DragonCoins"));
    }
}

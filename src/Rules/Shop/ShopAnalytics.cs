/*
 * Turns what happens in the shop into analytics events, through extension methods that callers use
 * as if they were IAnalyticsManager's own. The methods pass named values to Report, except that
 * purchased characters go to ReportRecruit. No state is kept between calls.
 */
using Game.Analytics;
using Game.Characters;
using Game.Rewards;
using Infrastructure.Logging;

namespace Game.Shop;

public static class ShopAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportShopItemClicked(ShopItemInstance item, string displayName) => analytics.Report("ShopItemClicked",
            ("ProductId", item.AnalyticsIdWithFallback), ("ProductName", displayName), ("Currency", $"{item.currency}"));

        /// Reports a purchased shop item to analytics. IsDelayed is always false, since items are delivered immediately.
        public void ReportShopItemPurchased(ShopItemInstance item, int quantity) => analytics.Report("ShopItemPurchased",
            ("ProductId", item.AnalyticsIdWithFallback), ("Currency", $"{item.currency}"), ("IsDelayed", false), ("Quantity", quantity));

        public void ReportConfirmPurchaseShown(string? itemName)
        {
            // A null or empty name is logged as an error, and no event is sent.
            if (string.IsNullOrEmpty(itemName)) VududuzLogger.LogError("No analytics name for item!");
            else analytics.Report("ConfirmPurchase", ("ItemName", itemName));
        }

        public void ReportPurchasedCharacters(IEnumerable<PlayerReward> rewards)
        {
            // Rewards that aren't characters, or have no character data, are skipped: one
            // character and one gold reward give one report.
            foreach (var reward in rewards)
                if (reward is { IsCharacterReward: true, AsCharacterBaseData: { } character })
                    analytics.ReportRecruit(character, "Purchase", serialId: -1, sourceDetails: null);
        }

        public void ReportIAPDelayedPurchaseComplete(string analyticsId, string uniqueId) =>
            analytics.Report("IAPDelayedPurchaseComplete", ("ProductId", analyticsId), ("UniqueId", uniqueId));
    }
}

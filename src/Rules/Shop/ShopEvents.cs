/*
 * Extends IAnalyticsManager with reports about shop products that are clicked, purchased or
 * completed later. Each product event has a fixed name and a ProductId; characters among purchased
 * rewards are reported one by one as recruits.
 */
using Game.Analytics;
using Game.Characters;
using Game.Rewards;

namespace Game.Shop;

public static class ShopEvents
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportShopItemClicked(ShopItemInstance item, string displayName) => analytics.Report("ShopItemClicked",
            ("ProductId", item.AnalyticsIdWithFallback), ("ProductName", displayName), ("Currency", $"{item.currency}"));

        /// Nothing is ever delivered later than it is paid.
        public void ReportShopItemPurchased(ShopItemInstance item, int quantity) => analytics.Report("ShopItemPurchased",
            ("ProductId", item.AnalyticsIdWithFallback), ("Currency", $"{item.currency}"), ("IsDelayed", false), ("Quantity", quantity));

        public void ReportPurchasedCharacters(IEnumerable<PlayerReward> rewards)
        {
            // The pattern needs both the flag and non-null character data, so ReportRecruit never
            // gets a null character. An empty sequence reports nothing.
            foreach (var reward in rewards)
                if (reward is { IsCharacterReward: true, AsCharacterBaseData: { } character })
                    analytics.ReportRecruit(character, "Purchase", serialId: -1, sourceDetails: null);
        }

        public void ReportIAPDelayedPurchaseComplete(string analyticsId, string uniqueId) =>
            analytics.Report("IAPDelayedPurchaseComplete", ("ProductId", analyticsId), ("UniqueId", uniqueId));
    }
}

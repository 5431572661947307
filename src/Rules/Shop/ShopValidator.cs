/*
 * Reports mistakes in the shop's content as a lazy sequence of messages. It checks the price list
 * first, then the order of tabs and the item ids across the whole shop, and finally each item's
 * own configuration. An empty sequence means that nothing was found.
 */
using Game.Ads;
using Game.Rewards;
using Game.StaticData.Economy;
using Infrastructure.Content;
using TabType = Game.Shop.ShopLayoutData.TabData.Type;

namespace Game.Shop;

/// Checks that shop items are worth their price, can't be used to gain diamonds, and can be bought under their own limits.
sealed class ShopValidator(ShopLayoutData shop, GameEconomyDataObject economy, RewardTypeToDiamondsConversionDataObject diamondValues) : IContentValidator
{
    const int HighestTier = 100;

    public IEnumerable<string> Mistakes()
    {
        var prices = economy.diamondsCostPerOfferTier;
        // More than 100 entries are needed because tier 100 is an index. Entry 0 must be 0, and if
        // entry 1 is 50, entry 3 must be 150. The count is tested first, so prices[1] exists when
        // it is read.
        if (prices.Count <= HighestTier || prices.Index().Any(price => price.Item != price.Index * prices[1]))
            yield return $"players/economy.json: diamondsCostPerOfferTier needs a price for each tier up to {HighestTier}, each a multiple of the first";
        // The tab with remote offers is left out below a certain player level. Being last, its
        // absence doesn't shift the indices of the others.
        if (shop.tabs.Count(tab => tab.type != TabType.RemoteOffers) < 2 || shop.tabs.SkipLast(1).Any(tab => tab.type == TabType.RemoteOffers))
            yield return "shop/shop.json: it needs two tabs, and the one of the online world after them";
        foreach (var group in shop.AllItems.GroupBy(item => item.config.uniqueId).Where(group => group.Key == null || group.Count() > 1))
            yield return $"shop/shop.json: {group.Count()} items are called \"{group.Key}\"";
        foreach (var item in shop.AllItems.Select(item => item.config))
            foreach (var mistake in Mistakes(item))
                yield return $"shop/shop.json: {item.uniqueId} {mistake}";
    }

    IEnumerable<string> Mistakes(ShopItemConfig item)
    {
        var isStore = item.currency == PurchaseCurrency.Fiat;
        if (item.rewards is not [_, ..] rewards)
        {
            yield return "gives nothing";
            yield break;
        }
        if (isStore != !string.IsNullOrEmpty(item.bundleId)) yield return "is sold by the store, or has no bundleId";
        var isWatched = item.currency == PurchaseCurrency.RewardedAd;
        // Unlimited items need a limitCount of 0 and some price: real money, an advertisement or a
        // resource cost. Others need a limitCount of at least 1.
        if (item.limitType == ShopItemLimitType.Unlimited ? item.limitCount != 0 || !isStore && !isWatched && item.gameResourceCost == 0 : item.limitCount < 1)
            yield return "has no limit that fits";
        if (isWatched && !AdPlacements.All.Contains(item.rewardedAdPlacement ?? "")) yield return "names no advertisement";
        if (item.limitType == ShopItemLimitType.Unlimited && rewards.Exists(reward => reward.IsCharacterReward || reward.IsArtifactReward))
            yield return "never runs out of heroes or artifacts";
        // Store items count as costing at least 1, even if gameResourceCost is 0.
        if (item.currency is not PurchaseCurrency.Gold && item.gameResourceCost + (isStore ? 1 : 0) > 0
            && rewards.Exists(reward => reward.rewardType is RewardType.diamond or RewardType.StickerJoker))
            yield return "sells diamonds for diamonds";
        // A maximum of 0 or less isn't treated as a cap, and an amount equal to the maximum
        // passes.
        if (rewards.Exists(reward => diamondValues.GetMaxAmountToRewardForReward(reward) is > 0 and var most && most < reward.amount))
            yield return "gives more than may be given at once";
    }
}

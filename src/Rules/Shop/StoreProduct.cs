using Game.Offers;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Formatting;

namespace Game.Shop;

/// An entry of the store's catalogue. Its tier is the last number of its id, and tells its price in diamonds.
public sealed record StoreProduct(string BundleId)
{
    public int Tier { get; } = OfferPricingUtils.GetOfferTier(BundleId) ?? 0;

    public int LocalizedPrice => DataLoader.GameEconomyData.diamondsCostPerOfferTier[Tier];
    public string LocalizedPriceString => $"{LocalizedPrice.ToGameString()}{GameConsts.InlineSprites.InlineFormat("diamond")}";
    public string Title => GameConsts.DailyDiamonds.PackTitleText(BundleId) ?? "";
}

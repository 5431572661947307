using Game.Offers;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Formatting;

namespace Game.Shop;

/// A product of the store. The last number of its id is the price tier, which determines the price in diamonds.
public sealed record DiamondPricedProduct(string BundleId)
{
    public int Tier { get; } = OfferPricingUtils.GetOfferTier(BundleId) ?? 0;

    public int LocalizedPrice => DataLoader.GameEconomyData.diamondsCostPerOfferTier[Tier];
    public string LocalizedPriceString => $"{LocalizedPrice.ToGameString()}{GameConsts.InlineSprites.InlineFormat("diamond")}";
    public string Title => GameConsts.DailyDiamonds.PackTitleText(BundleId) ?? "";
}

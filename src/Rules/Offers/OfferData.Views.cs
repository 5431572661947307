using Game.Rewards;
using Game.Wording;
using MemoryPack;

namespace Game.Offers;

/// The part with properties of an offer that are derived from its saved data.
public partial class OfferData
{
    [MemoryPackIgnore] public string UniqueIdWithFallback => (string.IsNullOrEmpty(uniqueId) ? id : uniqueId) ?? "";
    [MemoryPackIgnore] public string AnalyticsIdWithFallback => (string.IsNullOrEmpty(analyticsId) ? id : analyticsId) ?? "";
    [MemoryPackIgnore] public string? TemplateId => conditionType == OfferConditionType.TemplateOffer ? analyticsId : null;

    [MemoryPackIgnore] public bool IsFree => tier == 0;
    [MemoryPackIgnore] public bool IsDailyOffer => rewards is [{ rewardType: RewardType.dailyPack }, ..];
    [MemoryPackIgnore] public bool IsPackBuilderOffer => packBuilderData is { IsInitialized: true };
    [MemoryPackIgnore] public bool IsMiniEventOffer => uniqueId?.Contains(GameConsts.Shop.Offers.MINI_EVENT_OFFER_SIGNIFIER) == true;

    /// True if purchases are counted in purchasedAmount. This applies to the server's offers, unless they are free.
    [MemoryPackIgnore] bool IsCountedOnline => isBackendOffer && !IsFree;

    [MemoryPackIgnore]
    public OfferLayoutDto Layout => layout is [var single] ? single : new()
    {
        type = IsPackBuilderOffer ? GameConsts.Shop.Offers.PACK_BUILDER_DEFAULT_LAYOUT_TYPE : GameConsts.Shop.Offers.DEFAULT_LAYOUT_TYPE,
        background = "",
    };

    public bool IsInStock(int countPurchased) => maxPurchaseAmount == 0 || countPurchased < maxPurchaseAmount;

    /// How often the player has bought this offer. Includes purchases counted on this device, since the server isn't notified about purchases and may send
    /// the offer again at any time.
    public int GetPurchasedAmount(PurchasedLocalOffers purchased) =>
        Math.Max(IsCountedOnline ? purchasedAmount : 0, purchased.GetCountPurchased(UniqueIdWithFallback));

    public int IncrementPurchaseCount(PurchasedLocalOffers purchased)
    {
        var logged = purchased.LogOfferPurchased(UniqueIdWithFallback);
        return IsCountedOnline ? ++purchasedAmount : logged;
    }
}

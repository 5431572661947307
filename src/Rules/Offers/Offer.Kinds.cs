/*
 * Classifies an offer by comparing its ids with known lists and marker texts, and for passes also
 * by its rewards. The two lookups return null unless id and reward agree, so a null result also
 * serves as the test.
 */
using Game.Passes;
using Game.Rewards;
using Game.Wording;

namespace Game.Offers;

/// The part with properties for offers that have a special meaning for a feature. Such offers are recognised by their ids.
public sealed partial class Offer
{
    public bool IsSubOffer => Data.CompositeOfferType != null;
    public bool IsGuildShopOffer => GameConsts.GuildShop.OFFER_BUNDLE_IDS.Contains(UniqueIdWithFallback);
    public bool IsPremiumPassOffer => GameConsts.Pass.PremiumPass.BUNDLE_IDS.Contains(BundleId);
    public bool IsExtraBuilderOffer => UniqueIdWithFallback.Contains(GameConsts.Shop.Offers.EXTRA_BUILDER_OFFER_ID_SIGNIFIER);
    public bool IsBonus => BundleId.Contains("bonus");
    public bool IsDoubleLiveEventPassOffer
        => TryGetLiveEventNumericId() != null && AnalyticsIdWithFallback.Contains(GameConsts.Shop.Offers.LIVE_EVENT_DOUBLE_PASS_OFFER_ID_SIGNIFIER);

    /// <summary>
    /// The reward must be the only one, and its itemId must be a defined PassType, because the cast
    /// itself would accept any number.
    /// </summary>
    public PassType? TryGetPassType() =>
        IsPremiumPassOffer && Rewards is [{ rewardType: RewardType.PremiumPass or RewardType.ElitePass } pass] && Enum.IsDefined((PassType)pass.itemId)
            ? (PassType)pass.itemId
            : null;

    /// <summary>
    /// Gives null for an itemId of 0 or less, or if the pass isn't the only reward.
    /// </summary>
    public int? TryGetLiveEventNumericId() =>
        Data.conditionType == OfferConditionType.TemplateOffer && AnalyticsIdWithFallback.Contains(GameConsts.Shop.Offers.LIVE_EVENT_PASS_OFFER_ID_SIGNIFIER)
            && Rewards is [{ rewardType: RewardType.LiveEventPremiumPass, itemId: > 0 } pass]
            ? pass.itemId
            : null;
}

/*
 * Collects mistakes in the offer data as sentences, for the offers of the shop, of mini events and
 * of seasons, and for the templates. Ordinary offers are first compared with each other for equal
 * ids and then examined one by one. A template passes through checks of its own, and its offerData
 * then through the ordinary ones, just as it is written, before OfferTemplatesManager adapts a
 * copy. An empty result means that no mistake was found.
 */
using Game.MiniEvents;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Shop;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Offers;

/// Checks that every offer can be bought, is worth its price and has an end.
sealed class OfferValidator(
    OfferDataListObject content, Rows<MiniEventDataObject> miniEvents, SeasonConfigsContainer seasonConfigs,
    GameEconomyDataObject economy, RewardTypeToDiamondsConversionDataObject diamondValues,
    PlayerRewardsPacksData packs) : IContentValidator
{
    const int MaxRewards = 10;

    /// <summary>
    /// Put together anew at each use. The offers of templates are missing here, since they get
    /// their unique ids only when they are created.
    /// </summary>
    IEnumerable<OfferData> Offers
        => [.. content.Offers, .. miniEvents.Values.SelectMany(one => one.Offers), .. seasonConfigs.Yearly.SelectMany(season => season.Season.Offers)];

    /// <summary>
    /// Offers from outside content.Offers belong to a mini event or season, so they needn't have an
    /// end of their own. The index is passed on because the place of a template matters.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. Offers.GroupBy(offer => offer.UniqueIdWithFallback).Where(group => group.Count() > 1)
            .Select(group => $"{group.Count()} offers are called {group.Key}"),
        .. Offers.SelectMany(offer => Mistakes(offer, endsWithEvent: !content.Offers.Contains(offer))
            .Select(mistake => $"{offer.UniqueIdWithFallback} {mistake}")),
        .. content.Templates.Templates.SelectMany((template, index) => Mistakes(template, index)
            .Concat(Mistakes(template.offerData)).Select(mistake => $"{template.TemplateId ?? template.OfferBundleId} {mistake}")),
        .. content.Templates.Templates.Count(template => template.isForLiveEventPass) > 1 ? new[] { "several templates are for event passes" } : [],
    ];

    IEnumerable<string> Mistakes(OfferData offer, bool endsWithEvent = false)
    {
        if (offer.displayNameLocKey?.TryTranslate() == null) yield return $"is called {offer.displayNameLocKey}, which is no text";
        if (offer.currency is not (PurchaseCurrency.Diamonds or PurchaseCurrency.Fiat or PurchaseCurrency.RewardedAd))
            yield return $"can't be paid in {offer.currency}";
        if (offer is { IsFree: true, currency: PurchaseCurrency.Fiat }) yield return "is free, and whoever takes it would count as a buyer of the store";
        if (offer.currency == PurchaseCurrency.Fiat && new DiamondPricedProduct(offer.id ?? "").Tier != offer.tier)
            yield return $"has the tier {offer.tier}, and its product {offer.id} another";
        // An offer needs one of three things: a duration of at least an hour, the indefinite flag
        // or an offeringEndTime. With hours 0, not indefinite and offeringEndTime 0, it is
        // reported.
        if (!endsWithEvent && offer is { hours: < 1, isIndefinite: false, offeringEndTime: 0 }) yield return "never ends, or never begins";
        // Null, an empty list and 11 rewards are all reported here. The checks further down need
        // the rewards, so they are skipped then.
        if (offer.rewards is not { Count: > 0 and <= MaxRewards } rewards)
        {
            yield return $"gives nothing, or more than {MaxRewards} things";
            yield break;
        }
        if (offer.conditionType is OfferConditionType.QuestStart or OfferConditionType.QuestComplete or OfferConditionType.CharacterJoined)
            yield return $"would never begin: {offer.conditionType}";
        if (offer.conditionType == OfferConditionType.DidntPurchasePrevOffer && rewards is not [{ rewardType: RewardType.dailyPack }])
            yield return "comes again, which only a pack of several days can";

        // Packs are opened first, so that the limits and the value below count what the player
        // really receives.
        var goods = rewards.SelectMany(Contents).ToList();
        if (offer.tier > 0 && goods.Exists(reward => reward.rewardType is RewardType.diamond or RewardType.StickerJoker))
            yield return "makes diamonds out of diamonds";
        // A maximum of 0 or less means no limit. With a maximum of 100, an amount of 100 passes
        // and 101 is reported.
        if (goods.Exists(reward => diamondValues.GetMaxAmountToRewardForReward(reward) is > 0 and var most && most < reward.amount))
            yield return "gives more than may be given at once";
        // A shard or event pass with itemId 0 is still a blank that OfferTemplatesManager fills
        // in, so the value of such an offer isn't checked. Otherwise the sum must reach the tier's
        // price: 600 for a price of 600 passes, 599 doesn't.
        if (goods.TrueForAll(reward => reward is not { rewardType: RewardType.Shard or RewardType.LiveEventPremiumPass, itemId: 0 })
            && goods.Sum(reward => diamondValues.GetDiamondConversionPriceForReward(reward, 1, considerAmount: true))
                < economy.diamondsCostPerOfferTier[offer.tier])
            yield return "costs more than it is worth";
    }

    static IEnumerable<string> Mistakes(OfferTemplateObject template, int index)
    {
        if (template.TemplateId == null) yield return "is a template, and must say so as its condition";
        // Without a cooldown, CanBeOfferedAgain returns true at once, and each new hero or lack
        // would add another offer. Dragons are exempt, since their offers have a fixed id.
        if (template.cooldownHours < 1 && (template.forHero != null || template.forLackOf != null)) yield return "may come every moment: it needs a pause";
        // Reported if just one of the two is true: the first template has no castle level, or a
        // later one has. Builders reads from the start and stops at the first template without a
        // castle level, so it would never reach one further back.
        if (template.fromCastleLevel != null != (index == 0)) yield return "is the one for the castle, which stands first, or stands in its place";
        if (template.fromCastleLevel != null && template.TemplateId?.Contains(GameConsts.Shop.Offers.EXTRA_BUILDER_OFFER_ID_SIGNIFIER) != true)
            yield return "sells a builder, and its analyticsId must say so";
    }

    /// <summary>
    /// Opens a pack by one level only. An unknown pack gives nothing, so its offer counts as worth
    /// 0.
    /// </summary>
    IEnumerable<PlayerReward> Contents(PlayerReward reward) =>
        reward.rewardType == RewardType.dailyPack ? packs.GetPackBySerialId(reward.itemId)?.tiers?.SelectMany(tier => tier.rewards ?? []) ?? [] : [reward];
}

using Game.Characters.Definitions;
using Game.LiveEvents;
using Game.Missions;
using Game.Offers.Panels;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Wording;
using Infrastructure.Clocks;

namespace Game.Offers;

/// Creates offers after events such as a new character, a missing resource or a new castle level.
public sealed class OfferTemplatesManager(OfferDataListObject content, ILocalPlayerProvider players, PurchasedLocalOffers purchased, ITimeProvider clock)
{
    const int Forever = int.MaxValue, HoursAfterAnEvent = 14 * 24;

    readonly OfferTemplateObject? liveEventPass = content.Templates.Templates.SingleOrDefault(template => template.isForLiveEventPass);

    IReadOnlyList<OfferTemplateObject> Templates => content.Templates.Templates;

    /// Creates the offers for something that has just happened, such as a new hero or a lack of gold. Enumerated one by one, so that each offer takes those
    /// into account that were started before.
    public IEnumerable<OfferData> TryGenerateOfferConfigsFromTemplates(IShopRefreshContext? refreshContext) => refreshContext switch
    {
        IShopRefreshContext.CharacterJoined joined => joined.CharactersData.SelectMany(ForCharacter),
        IShopRefreshContext.InsufficientFunds insufficientFunds => insufficientFunds.MissingResources.SelectMany(ForMissing),
        IShopRefreshContext.LiveEventsAdded added => added.LiveEvents.SelectMany(liveEvent => ForLiveEvent(liveEvent.Data)),
        IShopRefreshContext.EmpireCastleStructureLevelUp { NewLevel: > 0 and var level } => Builders(level),
        _ => [],
    };

    /// The panel of the offer that sells the missing resource. Null if there is no such offer.
    public IOfferPanelViewModel? GetOfferPanelForOutOf(IReadOnlyList<IBaseOfferPanelViewModel> offers, MissingResource missingResource) =>
        Templates.FirstOrDefault(template => template.MatchesAny(missingResource))?.TemplateId is { } wanted
            ? offers.OfType<IOfferPanelViewModel>().FirstOrDefault(offer => offer.IsTemplateOffer && offer.TemplateId == wanted)
            : null;

    /// True if the saved offer is no longer needed, because it has ended and the waiting time before it can be offered again is over. Offers that sell a
    /// builder, and those for new dragons, are kept, since they are only made once.
    public bool IsObsolete(OfferData offer)
    {
        if (IsEventPass(offer)) return Math.Max(offer.endTime, offer.offeringEndTime) < Limit(HoursAfterAnEvent);
        if (offer is not { TemplateId: { } id, wasOfferedToPlayer: true, isIndefinite: false }
            || Templates.FirstOrDefault(template => template.TemplateId == id) is not { } template) return false;
        return template is { forDragon: null, fromCastleLevel: null } && WhenEnded(offer) is { } end && end < Limit(Math.Max(1, template.cooldownHours));
    }

    /// True for an offer of a live event's paid track. Each event has its own offer, which isn't based on a template.
    static bool IsEventPass(OfferData offer)
        => offer.TemplateId?.StartsWith($"client.{GameConsts.Shop.Offers.LIVE_EVENT_PASS_OFFER_ID_SIGNIFIER}.", StringComparison.Ordinal) == true;

    IEnumerable<OfferData> ForCharacter(CharacterBaseData character) =>
        from template in Templates
        let offer = template.MatchesHero(character) ? ForHero(template, character)
            : template.MatchesDragon(character) && !character.shouldExcludeFromSummon ? ForDragon(template, character)
            : null
        where offer != null && CanBeOfferedAgain(offer, template.cooldownHours)
        select offer;

    static OfferData ForHero(OfferTemplateObject template, CharacterBaseData hero)
    {
        var offer = template.offerData.Copy();
        offer.layout = [offer.Layout];
        offer.layout[0].characterId = hero.id;
        return WithIdOfItsOwn(offer);
    }

    /// Creates the offer for a dragon. Its id is always the same, so that it is offered only once.
    static OfferData ForDragon(OfferTemplateObject template, CharacterBaseData dragon)
    {
        var offer = template.offerData.Copy();
        (offer.uniqueId, offer.analyticsId) = ($"charid.{dragon.id}.{offer.id}", offer.id);
        foreach (var reward in offer.rewards ?? [])
        {
            if (reward.IsDragonFood && ConsumableItemSystem.DragonFoodItemIdToColorAndSize(reward.itemId) is { size: var size })
                reward.itemId = ConsumableItemSystem.ColorAndSizeToDragonFoodItemId(dragon.classId.ToDragonFoodColor(), size);
            else if (reward.rewardType == RewardType.Shard) reward.itemId = dragon.id;
        }
        offer.layout = [offer.Layout];
        offer.layout[0].characterId = dragon.id;
        offer.UpdateStringsFromLocKeys();
        return offer;
    }

    IEnumerable<OfferData> ForMissing(MissingResource missing) =>
        from template in Templates
        where template.MatchesAny(missing)
        let offer = WithIdOfItsOwn(template.offerData.Copy())
        where CanBeOfferedAgain(offer, template.cooldownHours)
        select offer;

    IEnumerable<OfferData> ForLiveEvent(LiveEventData liveEvent) => new[]
    {
        Pass(liveEvent, 1, GameConsts.Shop.Offers.LIVE_EVENT_PASS_OFFER_ID_SIGNIFIER),
        Pass(liveEvent, GameConsts.Shop.Offers.LIVE_EVENT_DOUBLE_PASS_MULTIPLIER, GameConsts.Shop.Offers.LIVE_EVENT_DOUBLE_PASS_OFFER_ID_SIGNIFIER),
    }.OfType<OfferData>();

    /// Creates the offer for the paid track of a live event. With a `multiplier` of 2, it gives double rewards for twice the price. `kind` distinguishes the
    /// two versions in the offer's id. Null if the event has no paid track, or the store no such price.
    OfferData? Pass(LiveEventData liveEvent, int multiplier, string kind)
    {
        if (liveEventPass == null || liveEvent is not { numericId: > 0, paidTierData: { goals: [_, ..], paidTierOfferInfo.tier: > 0 and var paidTier } })
            return null;
        var tier = paidTier * multiplier;
        if (multiplier > 1 && !GameConsts.Shop.Offers.DoesServerBundleExist(tier)) return null;
        var (offer, name) = (liveEventPass.offerData.Copy(), liveEvent.missionType.ToLiveEventShortUniqueName());
        (offer.offeringStartTime, offer.hours) = (liveEvent.promotionTime, 0);        // the offer lasts exactly as long as the event
        offer.endTime = offer.offeringEndTime = liveEvent.endTime;
        offer.id = string.Format(GameConsts.Shop.Offers.SERVER_BUNDLE_FORMAT, tier);
        offer.uniqueId = $"client.{kind}.{name}.{liveEvent.startTime}.{tier}";
        offer.analyticsId = $"client.{kind}.{name}.{tier}";
        offer.tier = tier;
        offer.rewards = [new(RewardType.LiveEventPremiumPass, multiplier, liveEvent.numericId)];
        (offer.localizationParams ??= [])["name"] = liveEvent.name ?? "";
        offer.UpdateStringsFromLocKeys();
        return offer;
    }

    /// The offers that sell the player an additional builder for his kingdom, ordered by castle level. Ends with the first one that isn't available yet or
    /// was already offered.
    IEnumerable<OfferData> Builders(int castleLevel)
    {
        foreach (var template in Templates)
        {
            if (template.fromCastleLevel is not { } from || castleLevel < from) yield break;
            var offer = WithIdOfItsOwn(template.offerData.Copy());
            if (!CanBeOfferedAgain(offer, Forever)) yield break;
            (offer.offeringStartTime, offer.isIndefinite, offer.maxPurchaseAmount) = (0, true, 1);
            yield return offer;
        }
    }

    static OfferData WithIdOfItsOwn(OfferData offer)
    {
        offer.uniqueId = $"{offer.TemplateId}_{Guid.NewGuid()}";
        offer.UpdateStringsFromLocKeys();
        return offer;
    }

    bool CanBeOfferedAgain(OfferData tested, int cooldownHours)
    {
        if (cooldownHours < 1) return true;
        var limit = Limit(cooldownHours);
        return players.LocalPlayer?.data.allOffers.Exists(offer =>
            offer.TemplateId == tested.TemplateId && offer.uniqueId != tested.uniqueId && (WhenEnded(offer) ?? long.MaxValue) > limit) != true;
    }

    long Limit(int cooldownHours) => cooldownHours == Forever ? 0 : clock.Now.After(TimeSpan.FromHours(-cooldownHours)).toTimestamp();

    /// The time at which the offer ended or was sold out, in Unix milliseconds. Null while it is running.
    long? WhenEnded(OfferData offer)
    {
        var (count, last) = purchased.GetHistoricPurchaseData(offer.UniqueIdWithFallback);
        long? soldOut = offer.maxPurchaseAmount > 0 && count >= offer.maxPurchaseAmount && last.IsInPastOrEqual(clock) ? last : null;
        return offer.endTime < 1 ? soldOut : Math.Min(offer.endTime, soldOut ?? long.MaxValue);
    }
}

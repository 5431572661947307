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

/// Makes offers for an occasion: somebody has joined the player, something has run out, the castle has grown.
public sealed class OfferTemplatesManager(OfferDataListObject content, ILocalPlayerProvider players, PurchasedLocalOffers purchased, ITimeProvider clock)
{
    const int Forever = int.MaxValue, HoursAfterAnEvent = 14 * 24;

    readonly OfferTemplateObject? liveEventPass = content.Templates.Templates.SingleOrDefault(template => template.isForLiveEventPass);

    IReadOnlyList<OfferTemplateObject> Templates => content.Templates.Templates;

    /// One after the other, so that each knows of the offers that have begun before it.
    public IEnumerable<OfferData> TryGenerateOfferConfigsFromTemplates(IShopRefreshContext? refreshContext) => refreshContext switch
    {
        IShopRefreshContext.CharacterJoined joined => joined.CharactersData.SelectMany(ForCharacter),
        IShopRefreshContext.InsufficientFunds lack => lack.MissingResources.SelectMany(ForLackOf),
        IShopRefreshContext.LiveEventsAdded added => added.LiveEvents.SelectMany(liveEvent => ForLiveEvent(liveEvent.Data)),
        IShopRefreshContext.EmpireCastleStructureLevelUp { NewLevel: > 0 and var level } => Builders(level),
        _ => [],
    };

    /// The panel that sells what the player has run out of.
    public IOfferPanelViewModel? GetOfferPanelForOutOf(IReadOnlyList<IBaseOfferPanelViewModel> offers, MissingResource missingResource) =>
        Templates.FirstOrDefault(template => template.MatchesAny(missingResource))?.TemplateId is { } wanted
            ? offers.OfType<IOfferPanelViewModel>().FirstOrDefault(offer => offer.IsTemplateOffer && offer.TemplateId == wanted)
            : null;

    /// True for an offer that is over and from which no pause counts any more. Those of builders and dragons come once, so they are remembered.
    public bool IsForgotten(OfferData offer)
    {
        if (IsEventPass(offer)) return Math.Max(offer.endTime, offer.offeringEndTime) < Limit(HoursAfterAnEvent);
        if (offer is not { TemplateId: { } id, wasOfferedToPlayer: true, isIndefinite: false }
            || Templates.FirstOrDefault(template => template.TemplateId == id) is not { } template) return false;
        return template is { forDragon: null, fromCastleLevel: null } && WhenEnded(offer) is { } end && end < Limit(Math.Max(1, template.cooldownHours));
    }

    /// Each live event has a pass offer of its own, which no template names any more.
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

    /// Makes the same offer for the same dragon at any time, so that it comes only once.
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

    IEnumerable<OfferData> ForLackOf(MissingResource missing) =>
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

    /// Two for the price of two, where the store has such a price.
    OfferData? Pass(LiveEventData liveEvent, int multiplier, string kind)
    {
        if (liveEventPass == null || liveEvent is not { numericId: > 0, paidTierData: { goals: [_, ..], paidTierOfferInfo.tier: > 0 and var paidTier } })
            return null;
        var tier = paidTier * multiplier;
        if (multiplier > 1 && !GameConsts.Shop.Offers.DoesServerBundleExist(tier)) return null;
        var (offer, name) = (liveEventPass.offerData.Copy(), liveEvent.missionType.ToLiveEventShortUniqueName());
        (offer.offeringStartTime, offer.hours) = (liveEvent.promotionTime, 0);        // it lasts as long as the event, and no hour longer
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

    /// The offers of builders stand in the order of the castle's levels: the first that isn't due, or was offered before, ends the row.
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

    /// When the offer's time was over, or the last one was sold. Null while it runs.
    long? WhenEnded(OfferData offer)
    {
        var (count, last) = purchased.GetHistoricPurchaseData(offer.UniqueIdWithFallback);
        long? soldOut = offer.maxPurchaseAmount > 0 && count >= offer.maxPurchaseAmount && last.IsInPastOrEqual(clock) ? last : null;
        return offer.endTime < 1 ? soldOut : Math.Min(offer.endTime, soldOut ?? long.MaxValue);
    }
}

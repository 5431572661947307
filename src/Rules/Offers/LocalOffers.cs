using Game.MiniEvents;
using Game.Passes;
using Game.Players;
using Game.Players.Seasons;
using Game.Saves;
using Game.Shop;
using Infrastructure.Clocks;

namespace Game.Offers;

/// The game's own offers: finds those that are there for the player, keeps their records, and lets them begin.
public sealed class LocalOffers(
    OfferDataListObject content, OfferTemplatesManager templates, OfferConditionEvaluator conditions,
    OffersUnlockConditions unlocks, PurchasedLocalOffers purchased, IAPBroker broker,
    ILocalPlayerProvider players, ISeasonManager seasons, IPassManagerProvider passes,
    ISaveGameService saves, ITimeProvider clock, IMiniEventDataListObject miniEvents)
{
    /// Copies, for they become the player's own records.
    readonly OfferData[] configs = [.. content.Offers.Select(offer => offer.Copy())];

    /// The context tells what has happened, if anything has: some offers wait for just that.
    public void Refresh(IShopRefreshContext? context)
    {
        if (players.LocalPlayer is not { data: { allOffers: var saved, rewardPacks: var packs } } || !unlocks.AreOffersUnlocked) return;
        packs.ForEach(pack => pack.AdjustToClock(clock));
        saved.ForEach(AdjustToClock);
        Forget(saved);
        var known = saved.ToLookup(offer => offer.UniqueIdWithFallback);
        var hasAnyBegun = false;
        foreach (var candidate in Candidates([.. saved], context).Distinct())
        {
            var kept = known[candidate.UniqueIdWithFallback].LastOrDefault();
            if (kept != null && IsDueAgain(kept, candidate.cooldownHours)) BeginAnew(kept);
            var record = kept is { wasOfferedToPlayer: true } ? kept : candidate;
            record.FollowConfig(candidate);
            if (!IsThere(record))
            {
                if (record.offeringStartTime.isInFuture(clock) && broker.IsRegistered(record)) broker.UnregisterOfferIAP(record);
                continue;
            }
            if (!broker.IsRegistered(record)) record.UpdateStringsFromLocKeys();
            var offer = broker.RegisterOfferIAP(record);
            if (record != kept) Keep(saved, record);
            hasAnyBegun |= conditions.StartOfferIfAllowed(offer, context);
        }
        if (hasAnyBegun) saves.Save();
    }

    /// In the language of now.
    public void UpdateTexts()
    {
        foreach (var offer in broker.OfferIAPs.Where(offer => !offer.Data.isBackendOffer)) offer.Data.UpdateStringsFromLocKeys();
    }

    /// What came with a level of the last prestige comes again in the next one.
    public void BeginPrestige()
    {
        foreach (var offer in players.LocalPlayer?.data.allOffers ?? [])
        {
            if (offer is not { conditionType: OfferConditionType.PrestigeLevelJustReached, wasOfferedToPlayer: true }
                || offer.endTime.isInFuture(clock)) continue;
            BeginAnew(offer);
        }
    }

    /// One after the other: an offer that has just begun may forbid the next one.
    IEnumerable<OfferData> Candidates(OfferData[] saved, IShopRefreshContext? context) => configs
        .Concat(saved.Where(offer => offer.didPurchase && seasons.AllSeasonalOffersUniqueIds.Contains(offer.UniqueIdWithFallback)))
        .Concat(seasons.CurrentSeason?.Offers ?? [])
        .Concat(Enum.GetValues<PassType>().SelectMany(pass => passes.GetManager(pass).GetCurrentlyRelevantOffers()))
        .Concat(templates.TryGenerateOfferConfigsFromTemplates(context))
        .Concat(saved.Where(offer => offer.conditionType == OfferConditionType.TemplateOffer))
        .Concat(miniEvents.Offers);

    /// In its time, and in stock or a pack from which the player still collects.
    bool IsThere(OfferData offer) =>
        offer.offeringStartTime.IsInPastOrEqual(clock)
        && (offer.endTime != 0 || offer.offeringEndTime == 0 || offer.offeringEndTime.isInFuture(clock))
        && (offer.IsInStock(purchased.GetCountPurchased(offer.UniqueIdWithFallback)) || offer.didPurchase && conditions.HasPackToCollect(offer))
        && (offer.conditionType != OfferConditionType.DidntPurchasePrevOffer || conditions.IsPackGivenByHand(offer));

    /// Some come again so many hours after their end, but never while the player still collects from the last one.
    bool IsDueAgain(OfferData offer, int cooldownHours) =>
        cooldownHours > 0 && offer is { wasOfferedToPlayer: true, endTime: > 0 and var end }
        && end < clock.Now.After(TimeSpan.FromHours(-cooldownHours)).toTimestamp() && !conditions.HasPackToCollect(offer);

    void BeginAnew(OfferData offer)
    {
        (offer.wasOfferedToPlayer, offer.didPurchase, offer.endTime) = (false, false, 0);
        purchased.StartNewRun(offer.UniqueIdWithFallback);
    }

    void AdjustToClock(OfferData offer)
    {
        if (offer is { hours: >= 1, wasOfferedToPlayer: true })
            DateTimeUtils.AdjustEndToClock(clock, TimeSpan.FromHours(offer.hours), ref offer.endTime, ref offer.laterEndTime);
    }

    static void Keep(List<OfferData> saved, OfferData record)
    {
        saved.RemoveAll(offer => offer.UniqueIdWithFallback == record.UniqueIdWithFallback);
        saved.Add(record);
    }

    void Forget(List<OfferData> saved)
    {
        foreach (var offer in saved.Where(templates.IsForgotten).ToList())
        {
            saved.Remove(offer);
            if (broker.IsRegistered(offer)) broker.UnregisterOfferIAP(offer);
        }
    }
}

using Game.MiniEvents;
using Game.Passes;
using Game.Players;
using Game.Players.Seasons;
using Game.Saves;
using Game.Shop;
using Infrastructure.Clocks;

namespace Game.Offers;

/// Manages the offers that are part of the game's content: selects those available to the player, starts them and stores their state.
public sealed class LocalOffers(
    OfferDataListObject content, OfferTemplatesManager templates, OfferConditionEvaluator conditions,
    OffersUnlockConditions unlocks, PurchasedLocalOffers purchased, IAPBroker broker,
    ILocalPlayerProvider players, ISeasonManager seasons, IPassManagerProvider passes,
    ISaveGameService saves, ITimeProvider clock, IMiniEventDataListObject miniEvents)
{
    /// Copies of the definitions, since they become part of the player's saved data.
    readonly OfferData[] configs = [.. content.Offers.Select(offer => offer.Copy())];

    /// Updates the offers in the shop. `context` describes what caused the update, such as a new player level, since some offers depend on it. It is null for
    /// a regular update.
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
            if (kept != null && IsDueAgain(kept, candidate.cooldownHours)) ResetOffer(kept);
            var record = kept is { wasOfferedToPlayer: true } ? kept : candidate;
            record.UpdateFromConfig(candidate);
            if (!IsAvailable(record))
            {
                if (record.offeringStartTime.isInFuture(clock) && broker.IsRegistered(record)) broker.UnregisterOfferIAP(record);
                continue;
            }
            if (!broker.IsRegistered(record)) record.UpdateStringsFromLocKeys();
            var offer = broker.RegisterOfferIAP(record);
            if (record != kept) AddOrReplace(saved, record);
            hasAnyBegun |= conditions.StartOfferIfAllowed(offer, context);
        }
        if (hasAnyBegun) saves.Save();
    }

    /// Updates the texts of the offers after the language was changed.
    public void UpdateTexts()
    {
        foreach (var offer in broker.OfferIAPs.Where(offer => !offer.Data.isBackendOffer)) offer.Data.UpdateStringsFromLocKeys();
    }

    /// Called when the player starts again from the first level with a higher prestige. Offers for levels that he reached in the previous one can then appear
    /// again.
    public void BeginPrestige()
    {
        foreach (var offer in players.LocalPlayer?.data.allOffers ?? [])
        {
            if (offer is not { conditionType: OfferConditionType.PrestigeLevelJustReached, wasOfferedToPlayer: true }
                || offer.endTime.isInFuture(clock)) continue;
            ResetOffer(offer);
        }
    }

    /// The offers that could be started now. Enumerated one by one, since starting an offer may exclude the next one.
    IEnumerable<OfferData> Candidates(OfferData[] saved, IShopRefreshContext? context) => configs
        .Concat(saved.Where(offer => offer.didPurchase && seasons.AllSeasonalOffersUniqueIds.Contains(offer.UniqueIdWithFallback)))
        .Concat(seasons.CurrentSeason?.Offers ?? [])
        .Concat(Enum.GetValues<PassType>().SelectMany(pass => passes.GetManager(pass).GetCurrentlyRelevantOffers()))
        .Concat(templates.TryGenerateOfferConfigsFromTemplates(context))
        .Concat(saved.Where(offer => offer.conditionType == OfferConditionType.TemplateOffer))
        .Concat(miniEvents.Offers);

    /// True if the offer is currently available. Also if it was bought and contains a pack that still gives daily rewards.
    bool IsAvailable(OfferData offer) =>
        offer.offeringStartTime.IsInPastOrEqual(clock)
        && (offer.endTime != 0 || offer.offeringEndTime == 0 || offer.offeringEndTime.isInFuture(clock))
        && (offer.IsInStock(purchased.GetCountPurchased(offer.UniqueIdWithFallback)) || offer.didPurchase && conditions.HasPackToCollect(offer))
        && (offer.conditionType != OfferConditionType.DidntPurchasePrevOffer || conditions.IsPackCollectedManually(offer));

    /// True if the offer can start again because its cooldown is over. Never while the player still receives daily rewards from it.
    bool IsDueAgain(OfferData offer, int cooldownHours) =>
        cooldownHours > 0 && offer is { wasOfferedToPlayer: true, endTime: > 0 and var end }
        && end < clock.Now.After(TimeSpan.FromHours(-cooldownHours)).toTimestamp() && !conditions.HasPackToCollect(offer);

    void ResetOffer(OfferData offer)
    {
        (offer.wasOfferedToPlayer, offer.didPurchase, offer.endTime) = (false, false, 0);
        purchased.StartNewRun(offer.UniqueIdWithFallback);
    }

    /// Corrects the end of an offer after the system clock was changed.
    void AdjustToClock(OfferData offer)
    {
        if (offer is { hours: >= 1, wasOfferedToPlayer: true })
            DateTimeUtils.AdjustEndToClock(clock, TimeSpan.FromHours(offer.hours), ref offer.endTime, ref offer.laterEndTime);
    }

    static void AddOrReplace(List<OfferData> saved, OfferData record)
    {
        saved.RemoveAll(offer => offer.UniqueIdWithFallback == record.UniqueIdWithFallback);
        saved.Add(record);
    }

    void Forget(List<OfferData> saved)
    {
        foreach (var offer in saved.Where(templates.IsObsolete).ToList())
        {
            saved.Remove(offer);
            if (broker.IsRegistered(offer)) broker.UnregisterOfferIAP(offer);
        }
    }
}

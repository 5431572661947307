/*
 * Holds the mini events in content order, and the offers registered since the game was started. An
 * offer gets its start and end when it is registered and is recognized by its uniqueId, so another
 * copy with the same id is ignored and keeps the times it came with.
 */
using Game.Offers;
using Infrastructure.Clocks;
using Infrastructure.Content;

namespace Game.MiniEvents;

public sealed class MiniEventDataListObject(Rows<MiniEventDataObject> events) : IMiniEventDataListObject
{
    readonly List<OfferData> offers = [];

    public IReadOnlyList<MiniEventDataObject> MiniEvents { get; } = [.. events.Values];
    public IReadOnlyList<OfferData> Offers => offers;

    public bool IsMiniEventOffer(OfferData offer) => offer.IsMiniEventOffer;

    public void InitOffer(OfferData offer, DateTime start, DateTime end)
    {
        if (offers.Exists(known => known.uniqueId == offer.uniqueId)) return;
        (offer.offeringStartTime, offer.offeringEndTime) = (start.toRoundedTimestamp(), end.toRoundedTimestamp());
        offer.forceOverridingOfferData = true;                    // a saved offer may have other times, if the system clock was wrong
        offer.UpdateStringsFromLocKeys();
        offers.Add(offer);
    }
}

using Game.Offers;

namespace Game.MiniEvents;

/// All mini events as defined in the content, in the order in which the game checks whether they can start.
public interface IMiniEventDataListObject
{
    IReadOnlyList<MiniEventDataObject> MiniEvents { get; }

    /// The offers of mini events that are running or have run since the game was started.
    IReadOnlyList<OfferData> Offers { get; }

    bool IsMiniEventOffer(OfferData offer);

    /// Sets the start and end of a mini event's offer. Only the first call for an offer has an effect.
    void InitOffer(OfferData offer, DateTime start, DateTime end);
}

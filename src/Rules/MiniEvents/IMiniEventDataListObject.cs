using Game.Offers;

namespace Game.MiniEvents;

/// All mini events as they are written, in the order in which they are looked at.
public interface IMiniEventDataListObject
{
    IReadOnlyList<MiniEventDataObject> MiniEvents { get; }

    /// What is sold in those that run, or ran since the game was started.
    IReadOnlyList<OfferData> Offers { get; }

    bool IsMiniEventOffer(OfferData offer);

    /// Sets the times of an offer. Only the first call counts.
    void InitOffer(OfferData offer, DateTime start, DateTime end);
}

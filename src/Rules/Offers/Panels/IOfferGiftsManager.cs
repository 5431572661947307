using Game.Rewards;

namespace Game.Offers.Panels;

/// Attaches a free gift to one of the offers, several times a day.
public interface IOfferGiftsManager
{
    /// Collects the gift that is attached to the offer. Null if there is none.
    PlayerReward? TryCollectGift(IBaseOfferPanelViewModel? offerViewModel);
}

/// Fired when a free gift was attached to an offer, or when the player has collected it.
public readonly record struct OfferFreeGiftDataChangedSignal;

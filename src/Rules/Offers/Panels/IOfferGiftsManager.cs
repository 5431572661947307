using Game.Rewards;

namespace Game.Offers.Panels;

/// Attaches a free gift to one of the offers, several times a day.
public interface IOfferGiftsManager
{
    /// Null if no gift is attached to the offer.
    PlayerReward? TryCollectGift(IBaseOfferPanelViewModel? offerViewModel);
}

/// Fired when a gift was attached or collected.
public readonly record struct OfferFreeGiftDataChangedSignal;

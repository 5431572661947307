using Game.Rewards;

namespace Game.Offers.Panels;

/// Attaches a free gift to one of the offers, several times a day.
public interface IOfferGiftsManager
{
    /// Collects the gift that is attached to the offer. Null if there is none.
    PlayerReward? TryCollectGift(IBaseOfferPanelViewModel? offerViewModel);
}

/// Fired when a gift was attached or collected.
public readonly record struct OfferFreeGiftDataChangedSignal;

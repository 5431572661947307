using Game.Rewards;

namespace Game.Offers.Panels;

/// Hides a gift on one of the offers, a few times a day.
public interface IOfferGiftsManager
{
    /// None where no gift lies.
    PlayerReward? TryCollectGift(IBaseOfferPanelViewModel? offerViewModel);
}

/// One was hidden, or found.
public readonly record struct OfferFreeGiftDataChangedSignal;

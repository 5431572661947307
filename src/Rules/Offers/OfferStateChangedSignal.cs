namespace Game.Offers;

/// Fired when an offer was started or bought.
public readonly record struct OfferStateChangedSignal(Offer offer);

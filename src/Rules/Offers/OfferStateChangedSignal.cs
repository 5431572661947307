namespace Game.Offers;

/// It has begun, or was bought.
public readonly record struct OfferStateChangedSignal(Offer offer);

namespace Game.Offers;

/// An offer has begun, or was bought.
public readonly record struct OfferStateChangedSignal(Offer offer);

namespace Game.Offers;

/// The time of an offer on show is over.
public readonly record struct OfferTimerFinishedSignal(Offer offer);

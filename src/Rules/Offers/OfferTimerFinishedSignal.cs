namespace Game.Offers;

/// Fired when the time of a visible offer is over.
public readonly record struct OfferTimerFinishedSignal(Offer offer);

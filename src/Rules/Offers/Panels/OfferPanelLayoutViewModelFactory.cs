/*
 * Creates the view models for single, pack builder and composite offers, handing each the same
 * shared dependencies. It doesn't call Init, which validates an offer, so that remains for the
 * caller.
 */
namespace Game.Offers.Panels;

public sealed class OfferPanelLayoutViewModelFactory(OfferPanelDependencies deps) : IOfferPanelLayoutViewModelFactory
{
    public IOfferPanelViewModel Create(Offer offer, OfferDesignation offerDesignation) => new OfferPanelViewModel(offer, offerDesignation, deps);
    public IPackBuilderOfferPanelViewModel CreateForPackBuilderOffer(Offer offer, OfferDesignation offerDesignation)
        => new PackBuilderOfferPanelViewModel(offer, offerDesignation, deps);

    public ICompositeOfferViewModel? CreateComposite(CompositeOfferDto offer, string offerUnlockStageId, bool isBackendOffer)
    {
        // Must come before the general check: StringOffer is also a defined value and would
        // otherwise become a plain composite.
        if (offer.type == CompositeOfferType.StringOffer) return new StringCompositeOfferViewModel(offer, offerUnlockStageId, isBackendOffer, deps);
        // An enum variable can hold a number without a named member. Such a type is reported, and
        // the caller gets null.
        if (Enum.IsDefined(offer.type)) return new CompositeOfferViewModel(offer, offerUnlockStageId, isBackendOffer, deps);
        Infrastructure.Logging.VududuzLogger.LogReportedError($"Unhandled offer type: {offer.type}");
        return null;
    }
}

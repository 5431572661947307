namespace Game.Offers.Panels;

/// Creates the view models of the panels that show offers in the shop and in popups.
public interface IOfferPanelLayoutViewModelFactory
{
    IOfferPanelViewModel Create(Offer offer, OfferDesignation offerDesignation);
    IPackBuilderOfferPanelViewModel CreateForPackBuilderOffer(Offer offer, OfferDesignation offerDesignation);

    /// Creates the panel of a composite offer. Null for an unknown type.
    ICompositeOfferViewModel? CreateComposite(CompositeOfferDto offer, string offerUnlockStageId, bool isBackendOffer);
}

public enum OfferDesignation { Shop, Popup }

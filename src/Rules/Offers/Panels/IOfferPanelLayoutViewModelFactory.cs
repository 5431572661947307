namespace Game.Offers.Panels;

/// Creates the view models of the panels that show offers in the shop and in popups.
public interface IOfferPanelLayoutViewModelFactory
{
    IOfferPanelViewModel Create(Offer offer, OfferDesignation offerDesignation);
    IPackBuilderOfferPanelViewModel CreateForPackBuilderOffer(Offer offer, OfferDesignation offerDesignation);

    /// Creates the panel of a composite offer, which consists of several offers. Null for an unknown type. The player must have won the campaign stage
    /// offerUnlockStageId before he can get the offers. isBackendOffer is true if they come from the server.
    ICompositeOfferViewModel? CreateComposite(CompositeOfferDto offer, string offerUnlockStageId, bool isBackendOffer);
}

public enum OfferDesignation { Shop, Popup }

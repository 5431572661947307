namespace Game.Offers.Panels;

/// Makes what the player sees out of an offer.
public interface IOfferPanelLayoutViewModelFactory
{
    IOfferPanelViewModel Create(Offer offer, OfferDesignation offerDesignation);
    IPackBuilderOfferPanelViewModel CreateForPackBuilderOffer(Offer offer, OfferDesignation offerDesignation);

    /// None for a kind that it doesn't know.
    ICompositeOfferViewModel? CreateComposite(CompositeOfferDto offer, string offerUnlockStageId, bool isBackendOffer);
}

public enum OfferDesignation { Shop, Popup }

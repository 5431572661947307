namespace Game.Offers.Panels;

/// Shows a single offer in a popup.
public interface IOfferScreenUIController
{
    /// Completes when the offer is visible, or when it can't be shown. isPromotedOffer is only passed on in the OfferPopupShownSignal.
    Task ShowOffer(IBaseOfferPanelViewModel offerViewModel, bool shouldWaitForEmptyScreenStack, bool isPromotedOffer, CancellationToken token);
}

public readonly record struct OfferPopupShownSignal(IBaseOfferPanelViewModel offer, bool isPromotedOffer);

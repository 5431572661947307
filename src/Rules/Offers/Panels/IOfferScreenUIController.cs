namespace Game.Offers.Panels;

/// Shows one offer over whatever the player sees.
public interface IOfferScreenUIController
{
    /// Comes back when it is on the screen, or won't be.
    Task ShowOffer(IBaseOfferPanelViewModel offerViewModel, bool shouldWaitForEmptyScreenStack, bool isPromotedOffer, CancellationToken token);
}

public readonly record struct OfferPopupShownSignal(IBaseOfferPanelViewModel offer, bool isPromotedOffer);

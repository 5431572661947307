using Engine;
using Engine.Building;
using Game.Offers.Panels;

namespace Game.Shop;

/// Provides the templates of offer panels, one for each type, and selects the one for an offer.
public interface IOfferPanelTemplateFactory
{
    IReadOnlyList<TemplateInstantiator<Component>> Templates { get; }
    int TemplateFor(IBaseOfferPanelViewModel offer);
}

/// A panel that is reused for different offers while the list scrolls. Passes purchases on to onOfferClicked.
public interface IShopOfferPanel : IOfferPanelView
{
    void ShowOffer(IBaseOfferPanelViewModel offer, Action<IAPBase> onOfferClicked);
}

using Engine;
using Engine.Building;
using Game.Offers.Panels;

namespace Game.Shop;

/// The panels that offers bring for the shop's lists: one template for each kind.
public interface IOfferPanelTemplateFactory
{
    IReadOnlyList<TemplateInstantiator<Component>> Templates { get; }
    int TemplateFor(IBaseOfferPanelViewModel offer);
}

/// Shows one offer after the other, as the list is scrolled. What the player wants to buy it hands on.
public interface IShopOfferPanel : IOfferPanelView
{
    void ShowOffer(IBaseOfferPanelViewModel offer, Action<IAPBase> onOfferClicked);
}

/*
 * Maps the type of an offer's view model to a panel. The index from TemplateFor refers to
 * Templates, since both follow the order of one table.
 */
using Engine;
using Engine.Building;
using Game.Shop;

namespace Game.Offers.Panels;

/// Which panel shows which offer.
sealed class OfferPanels : IOfferPanels
{
    static readonly (Type Offer, TemplateRef<Component> Template)[] kinds =
    [
        (typeof(IOfferPanelViewModelHolder), new(GenericShopOfferPanelView.Build)),
        (typeof(CompositeOfferViewModel), new(CompositeOfferPanelView.Build)),
        (typeof(PackBuilderOfferPanelViewModel), new(PackBuilderOfferPanelView.Build)),
        (typeof(DualOffersPanelViewModel), new(DualOfferPanelView.Build)),
    ];

    public IReadOnlyList<TemplateRef<Component>> Templates { get; } = [.. kinds.Select(kind => kind.Template)];

    /// <summary>
    /// Derived types and implementations of an interface match too, so the first fitting entry
    /// wins; -1 means none.
    /// </summary>
    public int TemplateFor(IBaseOfferPanelViewModel offer) => Array.FindIndex(kinds, kind => kind.Offer.IsInstanceOfType(offer));
}

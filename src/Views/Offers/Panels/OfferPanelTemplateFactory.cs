/*
 * Keeps an ordered table that pairs a test with a panel's builder. TemplateFor returns the index
 * of the first test that the offer passes, and Templates lists the builders in the same order, so
 * the index fits both.
 */
using Engine;
using Engine.Building;
using Game.Shop;
using Game.Wording;

namespace Game.Offers.Panels;

/// Selects the panel for an offer by the offer's type. If several kinds of panels fit, the first one in the list is used.
sealed class OfferPanelTemplateFactory : IOfferPanelTemplateFactory
{
    /// <summary>
    /// The two tests for a bundle id must stay above the one for the holder interface, which would
    /// otherwise win for an offer that passes both.
    /// </summary>
    static readonly (Func<IBaseOfferPanelViewModel, bool> Fits, TemplateInstantiator<Component> Template)[] kinds =
    [
        (offer => offer is OfferPanelViewModel { Offer.BundleId: GameConsts.GuildShop.DAILY_PACK_ID }, new(GuildCoinsPackShopOfferPanelView.Build)),
        (offer => offer is OfferPanelViewModel { Offer.BundleId: GameConsts.GuildShop.DIAMOND_PACK_OFFER_ID }, new(GuildDiamondsPackShopOfferPanelView.Build)),
        (offer => offer is IOfferPanelViewModelHolder, new(GenericShopOfferPanelView.Build)),
        (offer => offer is CompositeOfferViewModel, new(CompositeOfferPanelView.Build)),
        (offer => offer is PackBuilderOfferPanelViewModel, new(PackBuilderOfferPanelView.Build)),
        (offer => offer is DualOffersPanelViewModel, new(DualOfferPanelView.Build)),
    ];

    public IReadOnlyList<TemplateInstantiator<Component>> Templates { get; } = [.. kinds.Select(kind => kind.Template)];

    /// <summary>
    /// Gives -1 if no test fits.
    /// </summary>
    public int TemplateFor(IBaseOfferPanelViewModel offer) => Array.FindIndex(kinds, kind => kind.Fits(offer));
}

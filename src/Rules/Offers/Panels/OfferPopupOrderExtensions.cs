using Infrastructure.Chance;

namespace Game.Offers.Panels;

/// The order in which offers are selected for popups: promoted composite offers, then other promoted ones, then the rest. Random within each group.
public static class OfferPopupOrderExtensions
{
    public static IEnumerable<IBaseOfferPanelViewModel> InPopupOrder(this IEnumerable<IBaseOfferPanelViewModel> offers) =>
        offers.OrderBy(offer => offer switch { { IsPromoted: false } => 2, ICompositeOfferViewModel => 0, _ => 1 }).ThenBy(_ => GameRandom.Next());
}

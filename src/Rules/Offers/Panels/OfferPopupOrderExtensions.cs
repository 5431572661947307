using Infrastructure.Chance;

namespace Game.Offers.Panels;

/// Where offers compete for one place: promoted ones first, of these the composite ones, and else as chance will have it.
public static class OfferPopupOrderExtensions
{
    public static IEnumerable<IBaseOfferPanelViewModel> InPopupOrder(this IEnumerable<IBaseOfferPanelViewModel> offers) =>
        offers.OrderBy(offer => offer switch { { IsPromoted: false } => 2, ICompositeOfferViewModel => 0, _ => 1 }).ThenBy(_ => GameRandom.Next());
}

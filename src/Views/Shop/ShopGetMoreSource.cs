/*
 * Lists the shop as a way to get something the player is missing. Find decides whether the shop
 * has anything to give and in which ShopScreenState it should open, and Row turns that into a list
 * entry whose click sends the state to the router.
 */
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.Offers;
using Game.Screens.Routing;
using Infrastructure.Localization;

namespace Game.Shop;

/// Lists the shop as a source of its products. For gold, opens the whole section; for heroes, the whole shop if an offer contains one.
sealed class ShopGetMoreSource(ShopItemLocator locator, IOffersManager offers, MapScreensManager router) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Shop, GetMoreSourceType.ShopDiamonds];

    /// <summary>
    /// The cases are tried from top to bottom, so a request for ShopDiamonds gets its row whatever
    /// is missing. The result has exactly one element, which is null if no product or offer
    /// matches.
    /// </summary>
    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel) =>
    [
        type == GetMoreSourceType.ShopDiamonds ? Row("GetMore.ItemTitle.BuyWithDiamonds", "diamond", new(ShopSectionLinkType.ResourcesWithDiamonds))
        : viewModel.Type == GetMoreType.Gold ? Row("GetMore.ItemTitle.Shop", "shop", new(ShopSectionLinkType.Gold))
        : viewModel.Type == GetMoreType.Heroes ? OffersBring(viewModel) ? Row("GetMore.ItemTitle.Shop", "shop", new()) : null
        : locator.GetShopItemMatchingReward(viewModel.IsMatchingReward) is { } item ? Row("GetMore.ItemTitle.Shop", "shop", new() { shopItemToFocus = item })
        : null,
    ];

    bool OffersBring(GetMoreGenericViewModel viewModel) => offers.AllOfferPanelViewModels.Any(offer => offer.Rewards.Any(viewModel.IsMatchingReward));

    /// <summary>
    /// The icon also decides the type of the entry: "diamond" gives ShopDiamonds, every other name
    /// gives Shop.
    /// </summary>
    GetMoreGenericListItemViewModel Row(string title, string icon, ShopScreenState state) =>
        new(icon == "diamond" ? GetMoreSourceType.ShopDiamonds : GetMoreSourceType.Shop,
            title.Translate(), new IconPicture(icon), () => router.Open(new ShopRequestedSignal(state)))
        {
            Closes = ClosedScreensKind.Dialog,
        };
}

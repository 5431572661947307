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

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel wish) =>
    [
        type == GetMoreSourceType.ShopDiamonds ? Row("GetMore.ItemTitle.BuyWithDiamonds", "diamond", new(ShopSectionLinkType.ResourcesWithDiamonds))
        : wish.Type == GetMoreType.Gold ? Row("GetMore.ItemTitle.Shop", "shop", new(ShopSectionLinkType.Gold))
        : wish.Type == GetMoreType.Heroes ? OffersBring(wish) ? Row("GetMore.ItemTitle.Shop", "shop", new()) : null
        : locator.GetShopItemMatchingReward(wish.IsMatchingReward) is { } item ? Row("GetMore.ItemTitle.Shop", "shop", new() { shopItemToFocus = item })
        : null,
    ];

    bool OffersBring(GetMoreGenericViewModel wish) => offers.AllOfferPanelViewModels.Any(offer => offer.Rewards.Any(wish.IsMatchingReward));

    GetMoreGenericListItemViewModel Row(string title, string icon, ShopScreenState state) =>
        new(icon == "diamond" ? GetMoreSourceType.ShopDiamonds : GetMoreSourceType.Shop,
            title.Translate(), new IconPicture(icon), () => router.Open(new ShopRequestedSignal(state)))
        {
            Closes = ScreensToClose.Dialog,
        };
}

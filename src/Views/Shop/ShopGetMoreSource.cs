using Game.GetMore;
using Game.Kit.Surfaces;
using Game.Screens.Routing;
using Infrastructure.Localization;

namespace Game.Shop;

/// The shop's own goods; for gold the whole section.
sealed class ShopGetMoreSource(ShopItemLocator locator, MapScreensManager router) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Shop, GetMoreSourceType.ShopDiamonds];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel wish) =>
    [
        type == GetMoreSourceType.ShopDiamonds ? Row("GetMore.ItemTitle.BuyWithDiamonds", "diamond", new(ShopSectionLinkType.ResourcesWithDiamonds))
        : wish.Type == GetMoreType.Gold ? Row("GetMore.ItemTitle.Shop", "shop", new(ShopSectionLinkType.Gold))
        : locator.GetShopItemMatchingReward(wish.IsMatchingReward) is { } item ? Row("GetMore.ItemTitle.Shop", "shop", new() { shopItemToFocus = item })
        : null,
    ];

    GetMoreGenericListItemViewModel Row(string title, string icon, ShopScreenState state) =>
        new(icon == "diamond" ? GetMoreSourceType.ShopDiamonds : GetMoreSourceType.Shop, title.Translate(), new IconPicture(icon), () => router.Open(new ShopRequestedSignal(state)))
        {
            Closes = GetMoreExit.Dialog,
        };
}

/*
 * Supplies the sample pictures of the shop and of its purchase question. Prepare sells out two
 * scrolls in the player's data, and the second sample opens the shop at a scroll further down.
 */
using Game.Shop;
using Infrastructure.Clocks;
using Tests.Screens;

namespace Tests.Shop;

public sealed class ShopSceneTests : SceneTests
{
    /// <summary>
    /// Builds a new request at each reading, with the item named only by its uniqueId.
    /// </summary>
    static ShopRequestedSignal Below => new(new() { shopItemToFocus = new(new() { uniqueId = "shop.scroll-epic" }, GameClock.Current) });

    public override IEnumerable<Sample> Samples =>
    [
        new(ShopScene.Name),
        new(ShopScene.Name) { Name = "Shop-SoldOut", Opening = game => game.Open(() => game.Kingdom.Get<ShopScreenUIController>().Open(Below)) },
        new(ShopPurchaseConfirmationScene.Name, game => new ShopPurchaseConfirmationDialogViewModel(game.Kingdom.Get<NonFiatIAPBroker>().TryGetIAP("shop.gold-1")!, "Gold", "For those who build more than they mine.")),
    ];

    protected internal override void Prepare(PlayedGame game)
    {
        // Adding the whole limit at once exhausts an item, whatever its limit is.
        foreach (var item in game.Player.data.shopItemInstanceDatas.Where(item => item.Config.uniqueId is "shop.scroll-rare" or "shop.scroll-legendary"))
            item.IncreasePurchaseCount(GameClock.Current, item.Config.limitCount);
    }
}

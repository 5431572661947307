using Game.Shop;
using Tests.Screens;

namespace Tests.Shop;

public sealed class ShopSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(ShopScene.Name),
        new(ShopPurchaseConfirmationScene.Name, game => new PurchaseQuestion(game.Kingdom.Get<NonFiatIAPBroker>().TryGetIAP("shop.gold-1")!, "Gold", "For those who build more than they mine.")),
    ];
}

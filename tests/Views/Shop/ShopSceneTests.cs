using Game.Shop;
using Tests.Screens;

namespace Tests.Shop;

public sealed class ShopSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples => [new(ShopScene.Name, _ => new ShopPayload(Tests.Samples.Featured, Tests.Samples.Shop))];
}

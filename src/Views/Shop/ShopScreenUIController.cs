using Game.Screens.Controllers;

namespace Game.Shop;

public sealed class ShopScreenUIController(UIControllerInjectedDependencies deps) : AbstractUIController<ShopScreenView, ShopPayload>(deps)
{
    public override string SceneName => ShopScene.Name;
}

using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Shop;

public sealed class ShopScreenUIController(UIControllerInjectedDependencies deps) : AbstractUIController<ShopScreenView, ShopPayload>(deps), IMainTabPage
{
    public override string SceneName => ShopScene.Name;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Shop;

    public Task Open(object? state) => Show(new(Samples.Featured, Samples.Shop), UIControllerShowMode.CloseAllScreensAndShow, state);
}

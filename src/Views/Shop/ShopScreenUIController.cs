using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell;

namespace Game.Shop;

public sealed class ShopScreenUIController(UIControllerInjectedDependencies deps) : AbstractUIController<ShopScreenView, ShopPayload>(deps), IMainTabPage, IMostUsedScreen
{
    public override string SceneName => ShopScene.Name;
    public int PreloadPlace => 10;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Shop;

    public Task Open(object? state) => Show(new(Samples.Featured, Samples.Shop), UIControllerShowMode.CloseAllScreensAndShow, state);
}

using Game.CloudSaves;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Signals;

namespace Game.Shop;

public sealed class ShopScreenUIController(UIControllerInjectedDependencies deps, IProjectContextSignalBus signals)
    : AbstractUIController<ShopScreenView, VoidPayload>(deps, ShopScene.Name), IMainTabPage, IPriorityPreloadScreen, IRoute<ShopRequestedSignal>
{
    public int PreloadOrder => 30;
    public MainTabBarButtonType Tab => MainTabBarButtonType.Shop;

    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;
    protected override IReadOnlyList<string> DependenciesToPreload => [ShopPurchaseConfirmationScene.Name];

    /// Opens the shop and closes all other screens. Called by the main tab bar. `state` is a ShopScreenState that selects what to show, or null.
    public Task Open(object? state) => Show(new(), UIControllerShowMode.CloseAllScreensAndShow, state);

    /// Opens the shop above the current screen.
    public Task Open(ShopRequestedSignal signal)
    {
        if (view is not { IsDisplayedInStack: true, IsFocused: true }) return Show(new(), state: signal.state);
        view.LoadState(signal.state);
        return Task.CompletedTask;
    }

    public override Task Show(VoidPayload payload, UIControllerShowMode showMode = UIControllerShowMode.Show,
        object? state = null, PresentableScreen? parent = null)
    {
        if (showMode != UIControllerShowMode.Preload) signals.TryFire(new RequestMultiDeviceCheckSignal());
        return base.Show(payload, showMode, state, parent);
    }
}

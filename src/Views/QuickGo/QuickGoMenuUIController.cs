/*
 * Shows the quick menu when a ShowQuickGoMenuSignal is opened, with the signal itself as the
 * view's payload, and registers the menu's controller, the navigator and the option creator in the
 * container.
 */
using Game.Installers;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Wiring;

namespace Game.QuickGo;

public sealed class QuickGoMenuUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<QuickGoMenuView, ShowQuickGoMenuSignal>(deps, QuickGoMenuScene.Name), IRoute<ShowQuickGoMenuSignal>
{
    public Task Open(ShowQuickGoMenuSignal signal) => Show(signal);
}

sealed class QuickGoInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<DestinationNavigator>();
        services.Bind<GoActionCreator>();
        services.BindAll<QuickGoMenuUIController>();
    }
}

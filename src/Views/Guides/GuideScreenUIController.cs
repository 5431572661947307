/*
 * Opens the guide screen for a routed ShowGuideSignal by passing it to the base controller's Show,
 * and registers the controller with the container through its installer.
 */
using Game.Installers;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Wiring;

namespace Game.Guides;

public sealed class GuideScreenUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<GuideScreenView, ShowGuideSignal>(deps, GuideScreenScene.Name), IRoute<ShowGuideSignal>
{
    public Task Open(ShowGuideSignal signal) => Show(signal);
}

sealed class GuideScreensInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<GuideScreenUIController>();
}

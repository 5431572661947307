/*
 * Opens the list of game modes when a ShowPlayModesScreenSignal arrives, and registers the
 * controller for this with the container. The signal's content isn't used: the screen is shown
 * with an empty payload.
 */
using Game.Installers;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Wiring;

namespace Game.PlayModes;

public sealed class PlayModesViewUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<PlayModesView, VoidPayload>(deps, PlayModesScene.Name), IPriorityPreloadScreen, IRoute<ShowPlayModesScreenSignal>
{
    public int PreloadOrder => 45;

    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;

    public Task Open(ShowPlayModesScreenSignal signal) => Show(default);
}

sealed class PlayModesViewInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<PlayModesViewUIController>();
}

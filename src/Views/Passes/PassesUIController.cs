/*
 * Opens the passes screen when a ShowPassesScreenSignal is routed here; nothing in the signal is
 * read, so the payload is the default.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Passes;

public sealed class PassesUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<PassesScreenView, VoidPayload>(deps), IRoute<ShowPassesScreenSignal>
{
    public override string SceneName => PassesScene.Name;
    public Task Open(ShowPassesScreenSignal signal) => Show(default);
}

/*
 * Passes each ShowMiniEventScreenSignal that is routed here to the base controller's Show, for the
 * scene named by MiniEventScene.Name.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.MiniEvents;

public sealed class MiniEventUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<MiniEventScreenView, ShowMiniEventScreenSignal>(deps, MiniEventScene.Name), IRoute<ShowMiniEventScreenSignal>
{
    public Task Open(ShowMiniEventScreenSignal signal) => Show(signal);
}

/*
 * Opens the island's info popup when a ShowIslandInfoSignal is routed here; nothing from the
 * signal reaches the view.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.HexIsland;

sealed class VazovidiInfoUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<VazovidiInfoPopupView, VoidPayload>(deps), IRoute<ShowIslandInfoSignal>
{
    public override string SceneName => VazovidiInfoScene.Name;
    public Task Open(ShowIslandInfoSignal signal) => Show(default);
}

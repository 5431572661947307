/*
 * Opens the rules popup when an ArenaInfoPopupPayload is requested; the request itself is passed
 * on as the view's payload.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Arena;

sealed class ArenaInfoUIController(UIControllerInjectedDependencies deps) : AbstractUIController<ArenaInfoPopupView, ArenaInfoPopupPayload>(deps),
    IRoute<ArenaInfoPopupPayload>
{
    public override string SceneName => ArenaInfoScene.Name;
    public Task Open(ArenaInfoPopupPayload rules) => Show(rules);
}

using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Arena;

sealed class ArenaInfoUIController(UIControllerInjectedDependencies deps) : AbstractUIController<ArenaInfoPopupView, ArenaInfoPayload>(deps),
    IRoute<ArenaInfoPayload>
{
    public override string SceneName => ArenaInfoScene.Name;
    public Task Open(ArenaInfoPayload rules) => Show(rules);
}

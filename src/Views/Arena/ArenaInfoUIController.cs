using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Arena;

sealed class ArenaInfoUIController(UIControllerInjectedDependencies deps) : AbstractUIController<ArenaInfoPopupView, ArenaRules>(deps), IRoute<ArenaRules>
{
    public override string SceneName => ArenaInfoScene.Name;
    public Task Open(ArenaRules rules) => Show(rules);
}

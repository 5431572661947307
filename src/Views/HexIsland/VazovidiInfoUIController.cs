using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.HexIsland;

sealed class VazovidiInfoUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<VazovidiInfoPopupView, VoidPayload>(deps), IRoute<ShowVazovidiInfoSignal>
{
    public override string SceneName => VazovidiInfoScene.Name;
    public Task Open(ShowVazovidiInfoSignal signal) => Show(default);
}

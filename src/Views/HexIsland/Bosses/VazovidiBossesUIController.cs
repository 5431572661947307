/*
 * Opens the screen with the island's bosses when its signal is routed here; the payload is empty
 * because the screen needs no data.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.HexIsland.Bosses;

sealed class VazovidiBossesUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<VazovidiBossesScreenView, VoidPayload>(deps), IRoute<ShowVazovidiBossesScreenSignal>
{
    public override string SceneName => VazovidiBossesScene.Name;
    public Task Open(ShowVazovidiBossesScreenSignal signal) => Show(default);
}

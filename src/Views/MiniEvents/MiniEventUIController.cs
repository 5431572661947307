using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.MiniEvents;

public sealed class MiniEventUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<MiniEventScreenView, ShowMiniEventScreenSignal>(deps), IRoute<ShowMiniEventScreenSignal>
{
    public override string SceneName => MiniEventScene.Name;
    public Task Open(ShowMiniEventScreenSignal signal) => Show(signal);
}

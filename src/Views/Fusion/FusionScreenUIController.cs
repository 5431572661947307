/*
 * Opens the same fusion screen for both the hero and the dragon signal, passing the event and the
 * kind of fusion as the view's state, while the payload stays empty.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Fusion;

public sealed class FusionScreenUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<FusionScreenView, VoidPayload>(deps, FusionScene.Name), IRoute<ShowFusionScreenSignal>, IRoute<ShowDragonFusionScreenSignal>
{
    public Task Open(ShowFusionScreenSignal signal) => Show(default, state: new FusionScreenView.State(signal.Fusion, IsDragonFusion: false));
    public Task Open(ShowDragonFusionScreenSignal signal) => Show(default, state: new FusionScreenView.State(signal.Fusion, IsDragonFusion: true));
}

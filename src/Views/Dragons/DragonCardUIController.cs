/*
 * Opens the dragon card for a signal, handing over a view model made from it as the state that
 * DragonCardView.LoadState receives.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Dragons;

public sealed class DragonCardUIController(UIControllerInjectedDependencies deps, DragonCardViewModel.Factory cards)
    : AbstractUIController<DragonCardView, VoidPayload>(deps, DragonCardScene.Name), IRoute<ShowDragonCardScreenSignal>
{
    public Task Open(ShowDragonCardScreenSignal signal) => Show(new(), state: cards.Create(signal));
}

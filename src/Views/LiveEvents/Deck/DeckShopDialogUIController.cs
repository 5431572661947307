/*
 * Opens the deck's shop dialog when its signal is routed here; the signal has no data, so the
 * payload is empty.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.LiveEvents.Deck;

sealed class DeckShopDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<DeckShopDialogView, VoidPayload>(deps, DeckShopDialogScene.Name), IRoute<ShowDeckShopDialogSignal>
{
    public Task Open(ShowDeckShopDialogSignal signal) => Show(default);
}

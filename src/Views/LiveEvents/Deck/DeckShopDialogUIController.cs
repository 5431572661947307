using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.LiveEvents.Deck;

sealed class DeckShopDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<DeckShopDialogView, VoidPayload>(deps), IRoute<ShowDeckShopDialogSignal>
{
    public override string SceneName => DeckShopDialogScene.Name;
    public Task Open(ShowDeckShopDialogSignal signal) => Show(default);
}

using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Infrastructure.Localization;

namespace Game.LiveEvents.Booster;

sealed class EventBoosterBuyDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<EventBoosterBuyDialogView, LiveEvent>(deps), IRoute<ShowEventBoosterBuyDialogSignal>
{
    public override string SceneName => EventBoosterBuyDialogScene.Name;

    /// A tooltip may still lead here when the event is over.
    public Task Open(ShowEventBoosterBuyDialogSignal signal)
    {
        if (!signal.LiveEvent.IsEnded) return Show(signal.LiveEvent);
        CharacterAlertDialog.LoadOkDialog("LiveEvents.Ended".Translate(("prefix", signal.LiveEvent.DisplayName ?? "")));
        return Task.CompletedTask;
    }
}

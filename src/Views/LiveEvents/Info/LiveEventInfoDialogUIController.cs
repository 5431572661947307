/*
 * Ties the event screen's view to its scene and its panel view model payload.
 */
using Game.LiveEvents.Panel;
using Game.Screens.Controllers;

namespace Game.LiveEvents.Info;

public sealed class LiveEventInfoDialogUIController(UIControllerInjectedDependencies deps)
    : UIController<LiveEventInfoDialogView, LiveEventsPanelViewModel>(deps, LiveEventInfoDialogScene.Name);

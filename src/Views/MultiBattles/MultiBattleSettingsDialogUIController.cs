/*
 * Opens the settings dialog of a series of battles: ShowSettings passes the signal on as the
 * payload, which the view receives in UpdatePayload.
 */
using Game.Screens.Controllers;
using Game.Stages;

namespace Game.MultiBattles;

public sealed class MultiBattleSettingsDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<MultiBattleSettingsView, ShowMultiBattleSettingsSignal>(deps, MultiBattleSettingsScene.Name), IMultiBattleSettingsDialogUIController
{
    public Task ShowSettings(ShowMultiBattleSettingsSignal signal) => Show(signal);
}

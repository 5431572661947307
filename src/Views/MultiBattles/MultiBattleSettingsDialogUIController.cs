using Game.Screens.Controllers;
using Game.Stages;

namespace Game.MultiBattles;

public sealed class MultiBattleSettingsDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<MultiBattleSettingsView, ShowMultiBattleSettingsSignal>(deps), IMultiBattleSettingsDialogUIController
{
    public override string SceneName => MultiBattleSettingsScene.Name;

    public Task ShowSettings(ShowMultiBattleSettingsSignal signal) => Show(signal);
}

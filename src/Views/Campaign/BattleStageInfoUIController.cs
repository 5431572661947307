/*
 * Connects the stage info dialog and its payload type to the scene that holds it.
 */
using Game.Screens.Controllers;

namespace Game.Campaign;

public sealed class BattleStageInfoUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<BattleStageInfoDialogView, StageInfoPayload>(deps)
{
    public override string SceneName => BattleStageInfoScene.Name;
}

/*
 * Ties the battle screen and its BattlePlan payload to BattleScene, with UnloadOnClose turned on.
 */
using Game.Screens.Controllers;

namespace Game.Battles;

public sealed class BattleUIController(UIControllerInjectedDependencies deps) : AbstractUIController<BattleScreen, BattlePlan>(deps)
{
    public override string SceneName => "BattleScene";
    protected override bool UnloadOnClose => true;
}

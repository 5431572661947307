/*
 * Ties the view of the battle statistics and its view model to the scene that `BattleStatsScene`
 * builds.
 */
using Game.Completion.Counts;
using Game.Screens.Controllers;

namespace Game.Completion.Summary;

public sealed class BattleStatsUIController(UIControllerInjectedDependencies deps) : AbstractUIController<BattleStatsView, BattleStatsViewModel>(deps)
{
    public override string SceneName => BattleStatsScene.Name;
}

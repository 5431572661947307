/*
 * Gives the controller base class the scene name under which SummonStatsScene registers its
 * builder.
 */
using Game.Screens.Controllers;

namespace Game.Summons.Odds;

public sealed class SummonStatsUIController(UIControllerInjectedDependencies deps) : AbstractUIController<SummonStatsDialog, SummonStatsPages>(deps)
{
    public override string SceneName => SummonStatsScene.Name;
}

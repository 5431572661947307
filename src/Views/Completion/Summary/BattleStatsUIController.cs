public sealed class BattleStatsUIController(UIControllerInjectedDependencies deps) : AbstractUIController<BattleStatsView, BattleStatsViewModel>(deps)
{
    public override string SceneName => BattleStatsScene.Name;
}

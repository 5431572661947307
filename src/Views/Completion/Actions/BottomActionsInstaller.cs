using Infrastructure.Wiring;

namespace Game.Completion.Actions;

sealed class BottomActionsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<BattleModes>();
        services.Bind<BattleButtons>();
        services.Bind<IBattleStageFlowBottomActionsViewModelProvider, BattleStageFlowBottomActionsViewModelProvider>();
        services.BindAll<CampaignActions>();
    }
}

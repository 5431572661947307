/*
 * Registers the services that fill the buttons before and after a battle, including
 * CampaignResultActions, which implements both IResultButtonsFactory and IBattleModeOptions.
 */
using Infrastructure.Wiring;

namespace Game.Completion.Actions;

sealed class BottomActionsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<BattleStartRulesProvider>();
        services.Bind<BattleButtonFactory>();
        services.Bind<IBattleStageFlowBottomActionsViewModelProvider, BattleStageFlowBottomActionsViewModelProvider>();
        services.BindAll<CampaignResultActions>();
    }
}

/*
 * Answers for campaign stages by forwarding result requests to the row provider, which is resolved
 * only at the first request, and by allowing boosters and repeated battles without conditions of
 * its own.
 */
using Game.Battles;
using Game.Stages;

namespace Game.Completion.Actions;

sealed class CampaignActions(Lazy<IBattleStageFlowBottomActionsViewModelProvider> rows) : IResultActions, IPartySelectionExtras
{
    public bool Fits(IBattleStageData stage) => stage is CampaignStageData;

    public IBattleStageFlowBottomActionsViewModel? AfterVictory(BattleInfo battle) => rows.Value.GetViewModelForCampaignVictoryScreen(battle);
    public IBattleStageFlowBottomActionsViewModel AfterDefeat(BattleInfo battle) => rows.Value.GetViewModelForCampaignDefeatScreen(battle);

    public bool AllowsRewardsBooster(BattleInfo battle) => true;
    public bool AllowsMultiBattle(BattleInfo battle) => true;
}

using Game.Battles;

namespace Game.Completion.Actions;

/// Which buttons stand below a party that is about to fight, and below one that has.
public interface IBattleStageFlowBottomActionsViewModelProvider
{
    /// None for a stage that the campaign doesn't have.
    IBattleStageFlowBottomActionsViewModel? GetViewModelForCampaignVictoryScreen(BattleInfo battleInfo);

    IBattleStageFlowBottomActionsViewModel GetViewModelForCampaignDefeatScreen(BattleInfo battleInfo);

    IBattleStageFlowBottomActionsViewModel GetViewModelForPartySelectionScreen(BattleInfo battleInfo);

    /// Where a party is chosen and no battle follows.
    IBattleStageFlowBottomActionsViewModel GetViewModelForAssignmentsPartySelection();
}

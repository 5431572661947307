using Game.Battles;

namespace Game.Completion.Actions;

/// Creates the buttons below the party selection and below a battle's result.
public interface IBattleStageFlowBottomActionsViewModelProvider
{
    /// The buttons below a victory in the campaign. Null for a stage that isn't part of it.
    IBattleStageFlowBottomActionsViewModel? GetViewModelForCampaignVictoryScreen(BattleInfo battleInfo);

    IBattleStageFlowBottomActionsViewModel GetViewModelForCampaignDefeatScreen(BattleInfo battleInfo);

    IBattleStageFlowBottomActionsViewModel GetViewModelForPartySelectionScreen(BattleInfo battleInfo);

    /// The buttons for selecting characters without a battle, such as for work in a building.
    IBattleStageFlowBottomActionsViewModel GetViewModelForAssignmentsPartySelection();
}

using Game.Battles;
using Game.Stages;

namespace Game.Completion.Actions;

/// The buttons after an attack on one of the player's towers: only one to continue, since the battle can't be repeated.
sealed class TowerAttackResultActions : IResultButtonsFactory
{
    public bool Supports(IBattleStageData stage) => stage is TowerAttackStageData;

    public IBattleStageFlowBottomActionsViewModel AfterVictory(BattleInfo battle) => StageBattleStageFlowBottomActionsViewModel.Continue();
    public IBattleStageFlowBottomActionsViewModel AfterDefeat(BattleInfo battle) => StageBattleStageFlowBottomActionsViewModel.Continue();
}

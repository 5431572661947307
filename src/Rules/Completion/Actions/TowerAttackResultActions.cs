using Game.Battles;
using Game.Stages;

namespace Game.Completion.Actions;

/// The result of a tower attack has no button to repeat it.
sealed class TowerAttackResultActions : IResultActions
{
    public bool Fits(IBattleStageData stage) => stage is TowerAttackStageData;

    public IBattleStageFlowBottomActionsViewModel AfterVictory(BattleInfo battle) => StageBattleStageFlowBottomActionsViewModel.Continue();
    public IBattleStageFlowBottomActionsViewModel AfterDefeat(BattleInfo battle) => StageBattleStageFlowBottomActionsViewModel.Continue();
}

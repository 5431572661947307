using Game.Battles;
using Game.Stages;

namespace Game.Completion.Actions;

/// A raid can't be fought again from its result.
sealed class TowerAttackResultActions : IResultActions
{
    public bool Fits(IBattleStageData stage) => stage is TowerAttackStageData;

    public IBattleStageFlowBottomActionsViewModel AfterVictory(BattleInfo battle) => StageBattleStageFlowBottomActionsViewModel.Continue();
    public IBattleStageFlowBottomActionsViewModel AfterDefeat(BattleInfo battle) => StageBattleStageFlowBottomActionsViewModel.Continue();
}

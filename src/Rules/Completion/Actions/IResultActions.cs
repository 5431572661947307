using Game.Battles;
using Game.Stages;

namespace Game.Completion.Actions;

/// The buttons below the results of one mode. Each mode binds its own.
public interface IResultActions
{
    bool Fits(IBattleStageData stage);

    IBattleStageFlowBottomActionsViewModel? AfterVictory(BattleInfo battle);
    IBattleStageFlowBottomActionsViewModel? AfterDefeat(BattleInfo battle);
}

using Game.Battles;
using Game.Stages;

namespace Game.Completion.Actions;

/// Creates the buttons below a battle's result. Each game mode registers its own implementation.
public interface IResultButtonsFactory
{
    bool Supports(IBattleStageData stage);

    IBattleStageFlowBottomActionsViewModel? AfterVictory(BattleInfo battle);
    IBattleStageFlowBottomActionsViewModel? AfterDefeat(BattleInfo battle);
}

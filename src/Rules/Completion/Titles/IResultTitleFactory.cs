using Game.Battles;
using Game.Campaign;
using Game.Stages;

namespace Game.Completion.Titles;

/// Creates the title area of a battle's result. Each game mode registers its own implementation.
public interface IResultTitleFactory
{
    bool Supports(IBattleStageData stage);

    /// Creates the title area after a victory. best is the record before this battle.
    CompletionScreenTitleAreaViewModel OfVictory(BattleInfo battle, StageStars? stars, BattleCompletionStats best);

    CompletionScreenTitleAreaViewModel OfDefeat(BattleInfo battle) => ResultTitleFactory.Defeat(battle.StageData!.TitleLocalized);
}

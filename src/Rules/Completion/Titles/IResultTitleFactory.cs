using Game.Battles;
using Game.Campaign;
using Game.Stages;

namespace Game.Completion.Titles;

/// What stands above the results of one mode. Each mode binds its own.
public interface IResultTitleFactory
{
    bool Fits(IBattleStageData stage);

    /// The best is the one from before this battle.
    CompletionScreenTitleAreaViewModel OfVictory(BattleInfo battle, StageStars? stars, BattleCompletionStats best);

    CompletionScreenTitleAreaViewModel OfDefeat(BattleInfo battle) => ResultTitleFactory.Defeat(battle.StageData!.TitleLocalized);
}

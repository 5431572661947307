/*
 * Titles tower attack victories with the stage's name and the "Completion.Won" wording, ignoring
 * stars and records; defeats use the interface's default.
 */
using Game.Battles;
using Game.Campaign;
using Game.Stages;

namespace Game.Completion.Titles;

sealed class TowerAttackResultTitles : IResultTitleFactory
{
    public bool Supports(IBattleStageData stage) => stage is TowerAttackStageData;

    public CompletionScreenTitleAreaViewModel OfVictory(BattleInfo battle, StageStars? stars, BattleCompletionStats best) =>
        ResultTitleFactory.Victory(battle.StageData!.TitleLocalized, "Completion.Won");
}

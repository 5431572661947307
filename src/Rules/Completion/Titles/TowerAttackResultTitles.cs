using Game.Battles;
using Game.Campaign;
using Game.Stages;

namespace Game.Completion.Titles;

sealed class TowerAttackResultTitles : IResultTitles
{
    public bool Fits(IBattleStageData stage) => stage is TowerAttackStageData;

    public CompletionScreenTitleAreaViewModel OfVictory(BattleInfo battle, StageStars? stars, BattleCompletionStats best) =>
        ResultTitles.Victory(battle.StageData!.TitleLocalized, "Completion.Won");
}

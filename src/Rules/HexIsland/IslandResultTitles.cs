using Game.Battles;
using Game.Campaign;
using Game.Completion.Titles;
using Game.Stages;

namespace Game.HexIsland;

sealed class IslandResultTitles : IResultTitles
{
    public bool Fits(IBattleStageData stage) => stage is VazovidiStageData;

    /// The time counts where it is remembered: against bosses and in towers.
    public CompletionScreenTitleAreaViewModel OfVictory(BattleInfo battle, StageStars? stars, BattleCompletionStats best) => ResultTitles.Victory(battle.Title) with
    {
        PerformanceSummary = ((VazovidiStageData)battle.StageData!).HasBossEnemy || battle.ActiveStartRules is { HasRules: true } ? ResultTitles.TimeLine(battle.completionStats, best) : null,
    };

    public CompletionScreenTitleAreaViewModel OfDefeat(BattleInfo battle) => ResultTitles.Defeat(battle.Title);
}

using Game.Battles;
using Game.Campaign;
using Game.Completion.Titles;
using Game.Stages;
using Infrastructure.Clocks;

namespace Game.HexIsland;

sealed class IslandResultTitles(ITimeProvider clock) : IResultTitleFactory
{
    public bool Supports(IBattleStageData stage) => stage is VazovidiStageData;

    public CompletionScreenTitleAreaViewModel OfVictory(BattleInfo battle, StageStars? stars, BattleCompletionStats best) =>
        ResultTitleFactory.Victory(battle.Title) with
        {
            PerformanceSummary = IsTimeRemembered(battle)
            ? ResultTitleFactory.TimeLine(battle.completionStats, best) : null
        };

    public CompletionScreenTitleAreaViewModel OfDefeat(BattleInfo battle) => ResultTitleFactory.Defeat(battle.Title);

    /// True if the player's best time for this battle is recorded. That applies to bosses and towers on the Mystery Island, as long as the island exists.
    bool IsTimeRemembered(BattleInfo battle) => battle.VazovidiBattleInfo is { } islandBattle && islandBattle.cycleEndTime.isInFuture(clock)
        && (battle.StageData is VazovidiStageData { HasBossEnemy: true } || battle.ActiveStartRules is { HasRules: true });
}

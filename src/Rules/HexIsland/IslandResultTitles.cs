using Game.Battles;
using Game.Campaign;
using Game.Completion.Titles;
using Game.Stages;
using Infrastructure.Clocks;

namespace Game.HexIsland;

sealed class IslandResultTitles(ITimeProvider clock) : IResultTitles
{
    public bool Fits(IBattleStageData stage) => stage is VazovidiStageData;

    public CompletionScreenTitleAreaViewModel OfVictory(BattleInfo battle, StageStars? stars, BattleCompletionStats best) =>
        ResultTitles.Victory(battle.Title) with { PerformanceSummary = IsTimeRemembered(battle) ? ResultTitles.TimeLine(battle.completionStats, best) : null };

    public CompletionScreenTitleAreaViewModel OfDefeat(BattleInfo battle) => ResultTitles.Defeat(battle.Title);

    /// Best times are kept for bosses and towers, as long as the island is there.
    bool IsTimeRemembered(BattleInfo battle) => battle.VazovidiBattleInfo is { } place && place.cycleEndTime.isInFuture(clock)
        && (battle.StageData is VazovidiStageData { HasBossEnemy: true } || battle.ActiveStartRules is { HasRules: true });
}

using Game.Battles;

namespace Game.Stages;

/// Reports the start and the end of battles to analytics, for all game modes with a registered IBattleInfoAnalyticsExtractor.
public interface IBattleStageAnalyticsManager
{
    void ReportStageLoadingStart(BattleInfo stageInfo);
    void ReportStageLoadingEnd(BattleInfo stageInfo);
    void ReportStageStarting(BattleInfo battleInfo, int? attemptsCount, bool? didCompleteBefore);
    void ReportStageEnded(BattleInfo battleInfo, BattleInfoResult result, int? attemptsCount, bool? didCompleteBefore);
}

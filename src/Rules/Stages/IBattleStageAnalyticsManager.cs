using Game.Battles;

namespace Game.Stages;

/// Tells of the start and the end of battles, in every mode that has bound its IBattleInfoAnalyticsExtractor.
public interface IBattleStageAnalyticsManager
{
    void ReportStageLoadingStart(BattleInfo stageInfo);
    void ReportStageLoadingEnd(BattleInfo stageInfo);
    void ReportStageStarting(BattleInfo battleInfo, int? attemptsCount, bool? didCompleteBefore);
    void ReportStageEnded(BattleInfo battleInfo, BattleInfoResult result, int? attemptsCount, bool? didCompleteBefore);
}

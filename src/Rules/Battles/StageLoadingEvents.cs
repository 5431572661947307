/*
 * Reports that a stage starts loading, as "Unknown" if it has no analytics title, and starts the
 * timed event StageLoadingEnd.
 */
using Game.Analytics;

namespace Game.Battles;

public static class StageLoadingEvents
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportStageLoadingStart(BattleInfo stageInfo)
        {
            analytics.Report("StageLoadingStart", ("StageName", stageInfo.StageData?.AnalyticsTitle ?? "Unknown"));
            analytics.StartTimedEvent("StageLoadingEnd");
        }
    }
}

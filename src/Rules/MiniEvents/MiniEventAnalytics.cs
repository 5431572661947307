/*
 * Reports the start of a mini event and its claimed goals as analytics events; a null mission
 * stands for the whole event and sets both Type and Scope to "All".
 */
using Game.Analytics;
using Game.Missions;

namespace Game.MiniEvents;

public static class MiniEventAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportMiniEventStarted(string miniEventName) => analytics.Report("MiniEventStarted", ("MiniEvent", miniEventName));

        public void ReportMiniEventMissionCompleted(string miniEvent, MissionType? mission) =>
            analytics.Report("MiniEventMissionCompleted", ("MiniEvent", miniEvent),
                ("Type", mission is null ? "All" : $"{mission}"), ("Scope", mission is null ? "All" : "Single"));
    }
}

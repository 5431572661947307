/*
 * Reports the start of an exploration under the zone's plain name, without the "(Clone)" that
 * ExploreMapObject.Id appends.
 */
using Game.Analytics;

namespace Game.Explore;

public static class ExploreAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportExploreStart(string mapId) => analytics.Report("ExploreStart", ("ZoneName", mapId.Replace("(Clone)", "")));
    }
}

/*
 * Reports an exploration's start with "(Clone)" cut out, so "Forest(Clone)" becomes "Forest".
 */
using Game.Analytics;

namespace Game.Explore;

public static class ExploreEvents
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportExploreStart(string mapId) => analytics.Report("ExploreStart", ("ZoneName", mapId.Replace("(Clone)", "")));
    }
}

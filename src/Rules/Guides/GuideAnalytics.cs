/*
 * Sends a "ViewGuide" event that carries the given guide name and source unchanged.
 */
using Game.Analytics;

namespace Game.Guides;

public static class GuideAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportViewGuide(string guideName, string gameSource) => analytics.Report("ViewGuide", ("GuideName", guideName), ("GameSource", gameSource));
    }
}

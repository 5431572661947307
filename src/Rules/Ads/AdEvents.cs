/*
 * Lets an analytics manager report an advertisement click under its placement.
 */
using Game.Analytics;

namespace Game.Ads;

public static class AdEvents
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportAdClicked(string placement) => analytics.Report("AdClick", ("GameSource", placement));
    }
}

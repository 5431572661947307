/*
 * Reports an upgrade of the diamond mine to analytics, with the level that was reached.
 */
using Game.Analytics;

namespace Game.DailyDiamonds;

public static class DiamondMineAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportDiamondMineUpgraded(int toLevel) => analytics.Report("DiamondMineUpgraded", ("toLevel", toLevel));
    }
}

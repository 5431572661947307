/*
 * Turns a collected calendar reward into one analytics event with the calendar's name and day.
 */
using Game.Analytics;

namespace Game.DailyCalendar;

public static class DailyCalendarAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportDailyCalendarCollected(string calendar, int day) => analytics.Report("CollectDailyCalendar", ("Calendar", calendar), ("Day", day));
    }
}

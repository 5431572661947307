/*
 * Brings the daily calendars of a test household up to the day of the pace, with one collect call
 * per calendar.
 */
using Game.Campaign;
using Game.DailyCalendar;
using Infrastructure.Clocks;
using Tests.Players;

namespace Tests.DailyCalendar;

/// One reward for each day so far, including today.
sealed class GrownCalendar : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        foreach (var calendar in home.Get<DailyCalendarUtils>().Calendars)
        {
            // The start day counts as one: start 5 and day 7 give 3, so tile index 2; a calendar
            // still to come gives zero or less and is skipped.
            var days = Math.Min(pace.Day - calendar.StartDay + 1, calendar.TilesCount);
            if (days > 0) home.Get<IGameProgressManager>().CollectDailyCalendarTile(calendar.CalendarID, days - 1, home.Clock.Today.AddDays(1).toRoundedTimestamp());
        }
    }
}

namespace Game.DailyCalendar;

public interface IDailyCalendarUtils
{
    /// The last collected day, counted across all calendars. Null between the end of a calendar and the first reward of the next one.
    int? GetLastCalendarDayCollected();
}

public readonly record struct DailyCalendarCollectedSignal;

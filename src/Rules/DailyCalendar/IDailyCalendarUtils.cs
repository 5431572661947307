namespace Game.DailyCalendar;

public interface IDailyCalendarUtils
{
    /// The day is counted through all calendars. Null between the end of one and the first gift of the next.
    int? GetLastCalendarDayCollected();
}

public readonly record struct DailyCalendarCollectedSignal;

namespace Game.DailyCalendar;

public interface IDailyCalendarUtils
{
    /// Counted through all calendars; none between the end of one and the first gift of the next.
    int? GetLastCalendarDayCollected();
}

public readonly record struct DailyCalendarCollectedSignal;

namespace Game.DailyCalendar;

public interface IDailyCalendarUtils
{
    /// Counted through all calendars; none where nothing is collected yet.
    int? GetLastCalendarDayCollected();
}

public readonly record struct DailyCalendarCollectedSignal;

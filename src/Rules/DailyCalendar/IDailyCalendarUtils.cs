namespace Game.DailyCalendar;

public interface IDailyCalendarUtils
{
    /// The day of the last collected daily reward, counted across all calendars. Null between the end of a calendar and the first reward of the next one.
    int? GetLastCalendarDayCollected();
}

public readonly record struct DailyCalendarCollectedSignal;

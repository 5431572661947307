namespace Game.DailyCalendar;

public interface IDailyCalendarUtils
{
    /// The number of the day whose daily reward the player has collected last. Each calendar of daily rewards continues the numbering of the previous one.
    /// Null between the end of a calendar and the first reward of the next one.
    int? GetLastCalendarDayCollected();
}

public readonly record struct DailyCalendarCollectedSignal;

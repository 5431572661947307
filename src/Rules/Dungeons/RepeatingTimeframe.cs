/*
 * Turns a weekly opening time into dates, counted from the Sunday that starts the game clock's
 * current week, so the results move on with each new week.
 */
using Game.Saves;
using Infrastructure.Clocks;

namespace Game.Dungeons;

/// A weekly period of time. Day 0 is Sunday.
public sealed record RepeatingTimeframe(int day, int hour, int minute, int lengthInMinutes)
{
    public RepeatingTimeframe(DateTime time, int lengthInMinutes) : this((int)time.DayOfWeek, time.Hour, time.Minute, lengthInMinutes) { }

    public DateTime StartTime => GameClock.Current.Now.StartOfWeek(DayOfWeek.Sunday).AddDays(day).AddHours(hour).AddMinutes(minute);
    public DateTime EndTime => StartTime.AddMinutes(lengthInMinutes);
    public bool IsActive => GameClock.Current.Now.InRange(StartTime, EndTime);

    /// <summary>
    /// Whole weeks, such as -7 or 7, give the neighbouring openings.
    /// </summary>
    public Timeframe ToTimeframeWithDayOffset(int days) => new(StartTime.AddDays(days), EndTime.AddDays(days));
}

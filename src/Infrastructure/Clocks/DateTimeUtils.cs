namespace Infrastructure.Clocks;

/// Where a moment lies inside a cycle of days.
public static class DateTimeUtils
{
    /// The next moment at which a period of so many days ends at this hour, but never after the end of the cycle.
    public static long UpdateToEndOfNextPeriod(ITimeProvider timeProvider, long cycleEndTimestamp, int periodLengthDays, int hourOfTheDay)
    {
        var now = timeProvider.Now;
        var end = cycleEndTimestamp.localTimeFromTimestamp();
        var next = end.AddDays(-WholePeriods(end - now)).Date.AddHours(hourOfTheDay);
        if (next < now) next = next.AddDays(WholePeriods(now - next));
        if (next == now) next = next.AddDays(periodLengthDays);
        return (next < end ? next : end).toRoundedTimestamp();

        double WholePeriods(TimeSpan time) => Math.Ceiling(time.TotalDays / periodLengthDays) * periodLengthDays;
    }

    /// The first day of a cycle belongs to the last period of the one before.
    public static int GetPeriodIndexRelativeToEndDate(ITimeProvider timeProvider, DateTime endDate, int cycleLength, int resolution = 1)
    {
        if (resolution == 0) return 0;
        var daysLeft = (int)Math.Ceiling(Math.Max(0, (endDate - timeProvider.Now).TotalDays));
        return (cycleLength - daysLeft % cycleLength) / resolution;
    }
}

namespace Infrastructure.Clocks;

/// Where a moment lies inside a cycle of days.
public static class DateTimeUtils
{
    /// Nothing ends later than its length from now, also if it began while the clock stood ahead.
    /// But the clock may stand behind instead: so the later end is kept, and counts again as soon as the clock has reached that beginning.
    public static void AdjustEndToClock(ITimeProvider clock, TimeSpan length, ref long end, ref long laterEnd)
    {
        var latest = clock.Now.toTimestamp() + (long)length.TotalMilliseconds;
        if (end > latest) (end, laterEnd) = (latest, Math.Max(end, laterEnd));
        else if (laterEnd != 0 && laterEnd <= latest) (end, laterEnd) = (laterEnd, 0);
    }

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

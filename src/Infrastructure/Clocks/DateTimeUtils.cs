namespace Infrastructure.Clocks;

/// Calculates the periods within a repeating cycle, such as the weeks of a season, and corrects end times after the system clock was changed.
public static class DateTimeUtils
{
    /// Corrects the end time of a period with a fixed length after the system clock was changed. The end is never further away than that length. If it has to
    /// be moved forward, the original end is kept in laterEnd and restored as soon as the clock allows it.
    public static void AdjustEndToClock(ITimeProvider clock, TimeSpan length, ref long end, ref long laterEnd)
    {
        var latest = clock.Now.toTimestamp() + (long)length.TotalMilliseconds;
        if (end > latest) (end, laterEnd) = (latest, Math.Max(end, laterEnd));
        else if (laterEnd != 0 && laterEnd <= latest) (end, laterEnd) = (laterEnd, 0);
    }

    /// Returns when the current period of a cycle ends, at the latest the end of the cycle. The cycle, for example a season, is divided into periods of
    /// periodLengthDays days, which end at this hour.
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

    /// The index of the current period in a cycle of cycleLength days, calculated from the cycle's end. `resolution` is the length of a period in days. On
    /// the first day of a cycle, the index is still the highest one.
    public static int GetPeriodIndexRelativeToEndDate(ITimeProvider timeProvider, DateTime endDate, int cycleLength, int resolution = 1)
    {
        if (resolution == 0) return 0;
        var daysLeft = (int)Math.Ceiling(Math.Max(0, (endDate - timeProvider.Now).TotalDays));
        return (cycleLength - daysLeft % cycleLength) / resolution;
    }
}

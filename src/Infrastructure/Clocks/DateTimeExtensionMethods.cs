namespace Infrastructure.Clocks;

/// Timestamps are Unix milliseconds in UTC, with 0 for none. DateTime values are local times.
public static class DateTimeExtensionMethods
{
    static readonly long firstTimestamp = toTimestamp(DateTime.SpecifyKind(DateTime.MinValue, DateTimeKind.Utc));
    static readonly long lastTimestamp = toTimestamp(DateTime.SpecifyKind(DateTime.MaxValue, DateTimeKind.Utc));

    public static long toTimestamp(this DateTime date) => (date.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
    public static long toRoundedTimestamp(this DateTime date) => toTimestamp(date) / 1000 * 1000;
    public static long toTimestamp(this long ticks) => ticks == 0 ? 0 : toTimestamp(new DateTime(ticks));

    /// Converts a timestamp to local time. Also accepts values in ticks from old saves, which are much larger.
    public static DateTime localTimeFromTimestamp(this long time)
    {
        if (time < firstTimestamp || time > lastTimestamp) time = toTimestamp(time);
        return DateTime.UnixEpoch.AddTicks(time * TimeSpan.TicksPerMillisecond).ToLocalTime();
    }

    public static long localTicksFromTimestamp(this long time) => time.localTimeFromTimestamp().Ticks;

    public static TimeSpan LocalTimeSpanUntilTimestamp(this long timestamp) => Until(timestamp, null);
    public static TimeSpan LocalTimeSpanSinceTimestamp(this long timestamp) => -Until(timestamp, null);
    public static float FloatLocalSecondsSinceTimestamp(this long timestamp) => (float)-Until(timestamp, null).TotalSeconds;
    public static int LocalSecondsSinceTimestamp(this long timestamp) => (int)MathF.Round(timestamp.FloatLocalSecondsSinceTimestamp());

    /// The seconds until a timestamp in Unix milliseconds, at least 0. Without a time provider, the game's clock is used.
    public static int LocalSecondsUntilTimestamp(this long timestamp, ITimeProvider? timeProvider = null)
        => Math.Max(0, (int)MathF.Round((float)Until(timestamp, timeProvider).TotalSeconds));

    public static bool isInPast(this long timestamp, ITimeProvider? timeProvider = null)
        => timestamp == 0 || Until(timestamp, timeProvider) < TimeSpan.Zero;

    public static bool isInFuture(this long timestamp, ITimeProvider? timeProvider = null)
        => timestamp != 0 && Until(timestamp, timeProvider) > TimeSpan.Zero;

    /// True if the timestamp lies in the past or in the current second. Without a timeProvider, the game's own clock is used.
    public static bool IsInPastOrEqual(this long timestamp, ITimeProvider? timeProvider)
        => timestamp.isInPast(timeProvider) || timestamp / 1000 == Now(timeProvider).toTimestamp() / 1000;

    public static bool InRange(this DateTime date, DateTime startDate, DateTime endDate) => startDate <= date && date <= endDate;

    public static DateTime StartOfWeek(this DateTime dt, DayOfWeek startOfWeek) => dt.Date.AddDays(-((dt.DayOfWeek - startOfWeek + 7) % 7));

    /// Adds a duration correctly across daylight-saving changes.
    public static DateTime After(this DateTime date, TimeSpan time) => (date.ToUniversalTime() + time).ToLocalTime();

    static TimeSpan Until(long timestamp, ITimeProvider? timeProvider)
        => timestamp.localTimeFromTimestamp().ToUniversalTime() - Now(timeProvider).ToUniversalTime();
    static DateTime Now(ITimeProvider? timeProvider) => (timeProvider ?? GameClock.Current).Now;
}

using Infrastructure.Clocks;

namespace Game.Arena;

/// Calculates the days of a cycle in the raids arena. They count from the cycle's start and last 24 hours, regardless of daylight saving. Only if a cycle is
/// too short for its days are they shorter.
public static class TowersArenaCycleTiming
{
    public const double REAL_DAY_SECONDS = 86400;

    public static double GetDayLengthSeconds(double totalSeconds, int dayCount)
    {
        if (totalSeconds <= 0 || dayCount < 1) return 0;
        return totalSeconds >= (dayCount - 1) * REAL_DAY_SECONDS ? REAL_DAY_SECONDS : totalSeconds / dayCount;
    }

    public static int ResolveDayIndex(DateTime startDate, DateTime endDate, int dayCount, DateTime now)
    {
        var length = GetDayLengthSeconds(Seconds(startDate, endDate), dayCount);
        return length <= 0 ? 0 : (int)Math.Clamp(Math.Floor(Seconds(startDate, now) / length), 0, dayCount - 1);
    }

    public static DateTime AddRealSeconds(DateTime startDate, double seconds) => startDate.After(TimeSpan.FromSeconds(seconds));

    static double Seconds(DateTime from, DateTime to) => (to.ToUniversalTime() - from.ToUniversalTime()).TotalSeconds;
}

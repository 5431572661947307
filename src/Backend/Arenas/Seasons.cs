namespace Backend.Arenas;

/// The seasons of the arenas: every two weeks, other heroes have an advantage in both arenas.
static class Seasons
{
    public const long Length = 14 * 24 * 60 * 60 * 1000L;

    static readonly long firstStart = new DateTimeOffset(2026, 1, 5, 0, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();

    public static int PeriodAt(long time) => Math.Max(0, (int)((time - firstStart) / Length));
    public static long StartOf(int period) => firstStart + period * Length;
}

namespace Backend.Functions;

/// Star ratings that simulated players give to heroes. Computed from the world's seed and the day, so nothing is stored.
readonly record struct SimulatedHeroRaters(int Seed, int Day)
{
    const int Most = 1200, DaysToHalf = 120, HeadStart = 30;
    const float Noise = .25f;

    static readonly DateTimeOffset firstDay = new(2026, 1, 5, 0, 0, 0, TimeSpan.Zero);

    public static int DayOf(long now) => (int)Math.Max(0, (DateTimeOffset.FromUnixTimeMilliseconds(now) - firstDay).TotalDays);

    /// The number of simulated players who have rated this hero for this area of the game. Popular heroes and areas get more ratings.
    public int Count(int hero, int area)
        => (int)(Most * (Day + HeadStart) / (double)(Day + HeadStart + DaysToHalf) * (.3 + .7 * Chance(hero, -1)) * (.1 + .9 * Chance(hero, area)));

    /// The sum of the stars that simulated players have given this hero for a game mode, whose number is `area`. `merit` is the rating that he deserves,
    /// around which theirs vary.
    public int Stars(int hero, int area, float merit) => (int)Math.Round(Count(hero, area) * Math.Clamp(merit + Noise * (2 * Chance(~hero, area) - 1), 1, 5));

    /// A pseudorandom number from 0 to 1 for the simulated votes about a hero in one area of the game, such as the campaign. Always the same for the same
    /// hero and area.
    double Chance(int hero, int area)
    {
        var bits = ((ulong)(uint)Seed << 32 | (uint)(hero * 64 + area)) * 0x9E3779B97F4A7C15;
        bits = (bits ^ bits >> 32) * 0xD6E8FEB86659FD93;
        return (bits >> 11) / (double)(1UL << 53);
    }
}

namespace Tests.Years;

/// A way of playing, as described in docs/economy.md: the hours of visits, the maximum number of victories for energy per day, and of energy refills. This
/// player needs Pace times as many days as the regular one for the same progress.
sealed record PlayStyle(string Name, IReadOnlyList<int> Visits, int WinsADay, double Pace, int Refills, int LongestWall, bool WatchesPlays, bool IsCareless = false)
{
    public static readonly PlayStyle Casual = new("casual", [20], 18, Pace: 2, 0, LongestWall: 14, WatchesPlays: true);
    public static readonly PlayStyle Regular = new("regular", [8, 13, 20], 45, Pace: 1, 0, LongestWall: 7, WatchesPlays: false);
    public static readonly PlayStyle Devoted = new("devoted", [7, 12, 17, 21], 90, Pace: .6, 3, LongestWall: 7, WatchesPlays: true);

    /// Upgrades only levels and ranks, and doesn't use gear upgrades, talents, scrolls and potions.
    public static readonly PlayStyle Careless = Regular with { Name = "careless", IsCareless = true };

    public static IReadOnlyList<PlayStyle> All { get; } = [Casual, Regular, Devoted];
}

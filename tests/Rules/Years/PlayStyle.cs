namespace Tests.Years;

/// How somebody plays, as docs/economy.md tells: the hours of the visits, and how many victories for energy a day brings at most. Who may refill buys energy so often a day.
/// The regular player's way takes Pace times as many days.
sealed record PlayStyle(string Name, IReadOnlyList<int> Visits, int WinsADay, double Pace, int Refills, int LongestWall, bool WatchesPlays, bool IsCareless = false)
{
    public static readonly PlayStyle Casual = new("casual", [20], 18, Pace: 2, 0, LongestWall: 14, WatchesPlays: true);
    public static readonly PlayStyle Regular = new("regular", [8, 13, 20], 45, Pace: 1, 0, LongestWall: 7, WatchesPlays: false);
    public static readonly PlayStyle Devoted = new("devoted", [7, 12, 17, 21], 90, Pace: .6, 3, LongestWall: 7, WatchesPlays: true);

    /// Raises levels and ranks, and leaves gear, talents, scrolls and potions as they are.
    public static readonly PlayStyle Careless = Regular with { Name = "careless", IsCareless = true };

    public static IReadOnlyList<PlayStyle> All { get; } = [Casual, Regular, Devoted];
}

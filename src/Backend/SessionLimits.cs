namespace Backend;

/// How much one user may take of the world.
public sealed record SessionLimits
{
    /// How many listeners, over all connections of the user.
    public int Listeners { get; init; } = 5000;
    public int ObjectBytes { get; init; } = 64 << 20;

    /// Counts records, and saves with all their kept versions.
    public long StoredBytes { get; init; } = long.MaxValue;

    /// Asked with the bytes that a change adds, below 0 where it frees some. False when the users of the same network address have stored too much.
    public Func<long, bool> MayGrow { get; init; } = _ => true;

    /// How late a game may tell what counts for a day, a week or an event. Long where game and world have the same clock.
    public TimeSpan ReportGracePeriod { get; init; } = TimeSpan.FromDays(7);

    /// False when the users of the same network address have written too many chat lines.
    public Func<bool> TryUseChatQuota { get; init; } = () => true;
}

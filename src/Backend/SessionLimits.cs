namespace Backend;

/// How much one user may take of the world.
public sealed record SessionLimits
{
    /// Over all connections.
    public int Listeners { get; init; } = 5000;
    public int ObjectBytes { get; init; } = 64 << 20;

    /// Records, and saves with all versions that are kept.
    public long StoredBytes { get; init; } = long.MaxValue;

    /// By so many bytes; below 0 some have gone. False while those around the user, too, have stored too much.
    public Func<long, bool> MayGrow { get; init; } = _ => true;

    /// How late a game may tell what counts for a day, a week or an event. Long where game and world have the same clock.
    public TimeSpan Patience { get; init; } = TimeSpan.FromDays(7);

    /// False while those around the user, too, have said too much.
    public Func<bool> MaySpeak { get; init; } = () => true;
}

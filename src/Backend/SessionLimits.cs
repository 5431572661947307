namespace Backend;

/// How much one connection may take of the world.
public sealed record SessionLimits
{
    public int Listeners { get; init; } = 5000;
    public int ObjectBytes { get; init; } = 64 << 20;

    /// With all versions that are kept.
    public long FolderBytes { get; init; } = long.MaxValue;

    /// How late a game may tell what counts for a day, a week or an event. Long where game and world have the same clock.
    public TimeSpan Patience { get; init; } = TimeSpan.FromDays(7);
}

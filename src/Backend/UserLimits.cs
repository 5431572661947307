namespace Backend;

/// Limits on what one user may store, read and write.
public sealed record UserLimits
{
    /// The most database listeners that a user may have, over all his connections.
    public int Listeners { get; init; } = 5000;
    public int ObjectBytes { get; init; } = 64 << 20;

    /// The most bytes that the user may store: records, and saves with all their kept versions.
    public long StoredBytes { get; init; } = long.MaxValue;

    /// Called with the number of bytes by which a change increases the user's stored data, negative if it frees some. If it returns false, the change is
    /// rejected, because all users of the same network address together store too much.
    public Func<long, bool> MayGrow { get; init; } = _ => true;

    /// How long after the end of a day, a week or an event a client may still report results for it. The default is for a world on the player's own computer;
    /// a server for several players sets a shorter time.
    public TimeSpan ReportGracePeriod { get; init; } = TimeSpan.FromDays(7);

    /// False when the users of the same network address have written too many chat lines.
    public Func<bool> TryUseChatQuota { get; init; } = () => true;
}

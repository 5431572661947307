namespace Backend;

/// Limits on what one user may store, read and write.
public sealed record UserLimits
{
    /// The most database listeners that a user may have, over all his connections.
    public int Listeners { get; init; } = 5000;
    public int ObjectBytes { get; init; } = 64 << 20;

    /// The most bytes that the user may store: records, and saves with all their kept versions.
    public long StoredBytes { get; init; } = long.MaxValue;

    /// Called with the number of bytes that a change adds, negative if it frees some. False if all users of the same network address together store too much.
    public Func<long, bool> MayGrow { get; init; } = _ => true;

    /// How long after the end of a day, a week or an event a client may still report results for it. The long default is for a client that shares its clock
    /// with the server.
    public TimeSpan ReportGracePeriod { get; init; } = TimeSpan.FromDays(7);

    /// False when the users of the same network address have written too many chat lines.
    public Func<bool> TryUseChatQuota { get; init; } = () => true;
}

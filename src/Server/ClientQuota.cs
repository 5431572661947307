namespace Server;

/// A user over all connections, or an address with all who come from there. Whatever they take of the server is counted here, and nowhere else.
sealed class ClientQuota(Limits limits, TimeProvider clock)
{
    /// A call is worth so much of the world's time. One that takes longer counts as several.
    const double MillisecondsOfACall = 5, BytesOfACall = 50_000;

    readonly List<Visit> visits = [];
    int files;
    long unread;

    public TokenBucket Calls { get; } = new(limits.CallsAtOnce, limits.CallsPerSecond, clock);
    public TokenBucket Looks { get; } = new(limits.Listeners + limits.CallsAtOnce, limits.CallsPerSecond, clock);

    // Only of an address.
    public TokenBucket Requests { get; } = new(2 * limits.FilesPerAddressAndSecond, limits.FilesPerAddressAndSecond, clock);
    public TokenBucket SignUps { get; } = new(limits.SignUpsPerAddressAndHour, limits.SignUpsPerAddressAndHour / 3600.0, clock);
    public TokenBucket ChatLines { get; } = new(limits.ChatLinesPerAddressAndMinute, limits.ChatLinesPerAddressAndMinute / 60.0, clock);
    public TokenBucket NewBytes { get; } = new(limits.NewBytesPerAddressAndDay, limits.NewBytesPerAddressAndDay / 86_400.0, clock);
    public TokenBucket Guesses { get; } = new(limits.GuessesPerAddressAndHour, limits.GuessesPerAddressAndHour / 3600.0, clock);

    /// Nothing is to be remembered.
    public bool IsUnused => visits.Count == 0 && files == 0
        && new[] { Calls, Looks, Requests, SignUps, ChatLines, NewBytes, Guesses }.All(tokenBucket => tokenBucket.IsFull);

    /// Of the server's time, lately.
    public double RecentCalls => limits.CallsAtOnce - Calls.Left;

    public void Pay(TimeSpan work) => Calls.Take(work.TotalMilliseconds / MillisecondsOfACall);

    /// Before they are written: who sends little goes before who sends much.
    public void Pay(long bytes) => Calls.Take(bytes / BytesOfACall);

    /// Where there are too many, one goes of those that nobody has signed in on, or else of whoever has most: the one that has been silent for longest.
    /// False where each belongs to somebody else.
    public bool Connect(Visit visit)
    {
        lock (visits)
        {
            if (visits.Count >= limits.ConnectionsPerAddress)
            {
                var crowd = visits.GroupBy(other => other.UserId ?? "").OrderByDescending(own => own.Key == "").ThenByDescending(own => own.Count()).First();
                if (crowd.Key != "" && crowd.Count() == 1) return false;
                var silent = crowd.MinBy(other => other.LastAsked)!;
                visits.Remove(silent);
                silent.CutOff();
            }
            visits.Add(visit);
            return true;
        }
    }

    public void Disconnect(Visit visit)
    {
        lock (visits) visits.Remove(visit);
    }

    /// By so much more than before, or less.
    public bool TryStore(long growth)
    {
        if (growth > 0 && growth > NewBytes.Left) return false;
        NewBytes.Take(growth);
        return true;
    }

    // False where there are too many. Those count, too, until they have gone.
    public bool BeginFile() => Interlocked.Increment(ref files) <= limits.FilesAtOnce;
    public void EndFile() => Interlocked.Decrement(ref files);

    /// False where too much lies there already. Whoever has read all gets the next, however long it is.
    public bool Write(int bytes) => Interlocked.Add(ref unread, bytes) is var all && (all <= limits.UnreadBytes || all == bytes);
    public void Read(int bytes) => Interlocked.Add(ref unread, -bytes);
}

namespace Server;

/// The resource usage of a user with all his connections, or of an address with all its users.
sealed class ClientQuota(Limits limits, TimeProvider clock)
{
    /// The duration and size of an average call to the server. Longer or larger calls count as several towards the client's limit.
    const double MillisecondsOfACall = 5, BytesOfACall = 50_000;

    readonly List<Visit> visits = [];
    int files;
    long unread;

    public TokenBucket Calls { get; } = new(limits.CallsAtOnce, limits.CallsPerSecond, clock);
    public TokenBucket Reads { get; } = new(limits.Listeners + limits.CallsAtOnce, limits.CallsPerSecond, clock);

    // The following limits only apply to addresses.
    public TokenBucket Requests { get; } = new(2 * limits.FilesPerAddressAndSecond, limits.FilesPerAddressAndSecond, clock);
    public TokenBucket SignUps { get; } = new(limits.SignUpsPerAddressAndHour, limits.SignUpsPerAddressAndHour / 3600.0, clock);
    public TokenBucket ChatLines { get; } = new(limits.ChatLinesPerAddressAndMinute, limits.ChatLinesPerAddressAndMinute / 60.0, clock);
    public TokenBucket NewBytes { get; } = new(limits.NewBytesPerAddressAndDay, limits.NewBytesPerAddressAndDay / 86_400.0, clock);
    public TokenBucket Guesses { get; } = new(limits.GuessesPerAddressAndHour, limits.GuessesPerAddressAndHour / 3600.0, clock);

    /// True if this client's recent use of the server no longer matters for its limits, so that the object can be deleted.
    public bool IsUnused => visits.Count == 0 && files == 0
        && new[] { Calls, Reads, Requests, SignUps, ChatLines, NewBytes, Guesses }.All(tokenBucket => tokenBucket.IsFull);

    /// The recent usage of the server by this client, measured in average calls. Includes processing time and message sizes. Clients with a lower value are
    /// served first.
    public double RecentCalls => limits.CallsAtOnce - Calls.Left;

    public void Charge(TimeSpan work) => Calls.Take(work.TotalMilliseconds / MillisecondsOfACall);

    /// Counts the bytes of a message before it is processed, so that users who send little are served first.
    public void Charge(long bytes) => Calls.Take(bytes / BytesOfACall);

    /// Registers a connection. If an address has too many, closes an idle one to make room: preferably one without a login, otherwise one of the user with
    /// the most connections. False if all connections belong to different users.
    public bool Connect(Visit visit)
    {
        lock (visits)
        {
            if (visits.Count >= limits.ConnectionsPerAddress)
            {
                var userVisits = visits.GroupBy(other => other.UserId ?? "").OrderByDescending(own => own.Key == "")
                    .ThenByDescending(own => own.Count()).First();
                if (userVisits.Key != "" && userVisits.Count() == 1) return false;
                var silent = userVisits.MinBy(other => other.LastAsked)!;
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

    /// Ends all other connections, for example after a change of the password. Their games connect again, but must sign in.
    public void DisconnectAllBut(Visit visit)
    {
        lock (visits)
        {
            foreach (var other in visits.Where(other => other != visit)) other.CutOff();
        }
    }

    /// Counts data that a client stores on the server. `growth` is the difference in size, negative if data were deleted. False if the client's limit is
    /// exceeded.
    public bool TryStore(long growth)
    {
        if (growth > 0 && growth > NewBytes.Left) return false;
        NewBytes.Take(growth);
        return true;
    }

    // False if there are too many simultaneous file requests. Rejected ones also count until EndFile is called.
    public bool BeginFile() => Interlocked.Increment(ref files) <= limits.FilesAtOnce;
    public void EndFile() => Interlocked.Decrement(ref files);

    /// Counts the bytes of a message to the client. False if too many sent bytes are still unread. If there are none, a message of any size is allowed.
    public bool Write(int bytes) => Interlocked.Add(ref unread, bytes) is var all && (all <= limits.UnreadBytes || all == bytes);
    public void Read(int bytes) => Interlocked.Add(ref unread, -bytes);
}

using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Server;

/// Limits how much each client may use the server, and delays repeated attempts to guess passwords.
sealed class ClientThrottle(Limits limits, TimeProvider clock)
{
    static readonly TimeSpan longestWait = TimeSpan.FromMinutes(15), remembered = TimeSpan.FromHours(1);
    const int HarmlessMistakes = 2, MaxKnown = 20_000, NetworkBytes = 8;

    readonly ConcurrentDictionary<string, ClientQuota> quotas = new();
    readonly ConcurrentDictionary<(string Name, ClientQuota Address), (int Mistakes, long Last)> guesses = new();

    /// The usage limits for a client's network address. For IPv6, all addresses of a network share the same limits, since a household can use any of them.
    public ClientQuota FromAddress(IPAddress? address)
    {
        if (address is { IsIPv4MappedToIPv6: true }) address = address.MapToIPv4();
        return Find(address?.AddressFamily == AddressFamily.InterNetworkV6
            ? $"from {Convert.ToHexString(address.GetAddressBytes()[..NetworkBytes])}" : $"from {address}");
    }

    public ClientQuota QuotaOfUser(string userId) => Find(userId);

    /// True if the client may try a password. False if he must wait because of previous mistakes with this name from this address. Each attempt counts as a
    /// mistake until ResetGuesses is called, so that simultaneous attempts are limited, too.
    public bool TryGuess(string name, ClientQuota addressQuota)
    {
        var (key, now) = ((name.ToUpperInvariant(), addressQuota), clock.GetTimestamp());
        var known = guesses.GetValueOrDefault(key);
        var passed = clock.GetElapsedTime(known.Last, now);
        if (known.Mistakes > 0 && passed > remembered) known = default;
        if (passed < WaitAfter(known.Mistakes) || !addressQuota.Guesses.TryTakeOne()) return false;
        guesses[key] = (known.Mistakes + 1, now);
        if (guesses.Count > MaxKnown) Forget(guesses, guess => clock.GetElapsedTime(guess.Last, now) > remembered);
        return true;
    }

    /// Forgets the wrong passwords that were tried for this name from this address. Must be called after a correct password. That attempt still counts for
    /// the address's hourly limit.
    public void ResetGuesses(string name, ClientQuota addressQuota) => guesses.TryRemove((name.ToUpperInvariant(), addressQuota), out _);

    static TimeSpan WaitAfter(int mistakes) =>
        mistakes <= HarmlessMistakes
            ? TimeSpan.Zero : TimeSpan.FromSeconds(Math.Min(longestWait.TotalSeconds, Math.Pow(2, Math.Min(20, mistakes - HarmlessMistakes - 1))));

    ClientQuota Find(string key)
    {
        if (quotas.TryGetValue(key, out var known)) return known;
        if (quotas.Count > MaxKnown) Forget(quotas, clientQuota => clientQuota.IsUnused);
        return quotas.GetOrAdd(key, _ => new(limits, clock));
    }

    static void Forget<TKey, T>(ConcurrentDictionary<TKey, T> all, Predicate<T> isOver) where TKey : notnull
    {
        foreach (var (key, entry) in all)
            if (isOver(entry)) all.TryRemove(key, out _);
    }
}

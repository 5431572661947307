/*
 * Keeps three counts in memory, keyed by strings such as an address or a name: open connections,
 * sign-ups within an hour, and wrong guesses. A caller pairs Enter with Leave, and asks MayGuess
 * before checking a password, then reports the result to Note. Concurrent dictionaries hold the
 * state, so calls may overlap.
 */
using System.Collections.Concurrent;

namespace Server;

/// Slows down who guesses passwords, and who comes too often from one address.
sealed class Gatekeeper(Limits limits, TimeProvider clock)
{
    static readonly TimeSpan hour = TimeSpan.FromHours(1), longestWait = TimeSpan.FromSeconds(20);
    const int HarmlessMistakes = 2, MostRemembered = 100_000;

    readonly ConcurrentDictionary<string, int> connections = new();
    readonly ConcurrentDictionary<string, (int Count, long Since)> signUps = new();
    readonly ConcurrentDictionary<string, (int Mistakes, long Next)> guesses = new();

    public bool Enter(string address)
    {
        // Counts first and checks afterwards, so two simultaneous calls can't both take the last
        // place. A refused call undoes its own count, so only a caller that got true may call
        // Leave.
        if (connections.AddOrUpdate(address, 1, (_, count) => count + 1) <= limits.ConnectionsPerAddress) return true;
        Leave(address);
        return false;
    }

    public void Leave(string address)
    {
        // Removes the entry only if it is still 0. If another connection has entered in between,
        // its count stays.
        if (connections.AddOrUpdate(address, 0, (_, count) => count - 1) <= 0) connections.TryRemove(new(address, 0));
    }

    public bool MaySignUp(string address)
    {
        var now = clock.GetTimestamp();
        Forget(signUps, entry => clock.GetElapsedTime(entry.Since, now) > hour);
        // The hour starts with the first sign-up and isn't extended by later ones. Refused
        // attempts count too.
        return signUps.AddOrUpdate(address, (1, now), (_, known) => clock.GetElapsedTime(known.Since, now) > hour ? (1, now) : (known.Count + 1, known.Since)).Count <= limits.SignUpsPerAddressAndHour;
    }

    /// False as long as the last mistakes, with this name or from this address, weigh on the next try.
    public bool MayGuess(params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            if (guesses.TryGetValue(key, out var known) && clock.GetTimestamp() < known.Next) return false;
        return true;
    }

    /// After each mistake the next try has to wait twice as long.
    public void Note(bool wasRight, params ReadOnlySpan<string> keys)
    {
        // An entry is old an hour after its wait has ended, not after the mistake.
        Forget(guesses, entry => clock.GetElapsedTime(entry.Next, clock.GetTimestamp()) > hour);
        foreach (var key in keys)
        {
            if (wasRight) guesses.TryRemove(key, out _);
            else guesses.AddOrUpdate(key, _ => (1, clock.GetTimestamp()), (_, known) => (known.Mistakes + 1, clock.GetTimestamp() + (long)(WaitAfter(known.Mistakes + 1).TotalSeconds * clock.TimestampFrequency)));
        }
    }

    /// <summary>
    /// Mistakes 1 and 2 cost nothing, the third 1 second, then 2, 4, 8 and 16; the eighth would
    /// cost 32 and is cut to 20.
    /// </summary>
    static TimeSpan WaitAfter(int mistakes) =>
        mistakes <= HarmlessMistakes ? TimeSpan.Zero : TimeSpan.FromSeconds(Math.Min(longestWait.TotalSeconds, Math.Pow(2, Math.Min(10, mistakes - HarmlessMistakes - 1))));

    static void Forget<T>(ConcurrentDictionary<string, T> all, Predicate<T> isOld)
    {
        // Scanning everything is slow, so it happens only once there are many entries.
        if (all.Count < MostRemembered) return;
        foreach (var (key, entry) in all)
            if (isOld(entry)) all.TryRemove(key, out _);
    }
}

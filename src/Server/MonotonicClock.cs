using Backend;
using Backend.Store;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Server;

/// The clock of the server's world, which never runs backwards: if the system clock is set back, it continues from its last value. Throws if the system clock
/// is far ahead, since the world could not return from there.
public sealed class MonotonicClock : ITimeProvider
{
    /// How far the system clock can be ahead of the time at which the world was last open. Longer than a week, so that servers used once a week always start.
    static readonly TimeSpan longestLeap = TimeSpan.FromDays(8);

    /// How far the world can be ahead of the system clock before the server's operator is told. Smaller corrections are usual.
    static readonly TimeSpan longestCorrection = TimeSpan.FromHours(1);

    /// The earliest possible time of the server's world, since passes, seasons and events are calculated from dates before this one.
    static readonly DateTime firstDay = new(2026, 2, 3, 0, 0, 0, DateTimeKind.Utc);

    const string OverrideHint = "If the machine is right, start once with --ClockIsRight=true";

    readonly ITimeProvider deviceClock;
    readonly Lock gate = new();
    DateTime last;
    TimeSpan ahead;

    /// <param name="lastSeen">The time at which the online world was last open. Null for a new one.</param>
    /// <param name="isMachineRight">Uses the system clock's time in any case, even if it is far ahead or behind.</param>
    public MonotonicClock(ITimeProvider deviceClock, DateTime? lastSeen, bool isMachineRight = false)
    {
        this.deviceClock = deviceClock;
        last = isMachineRight ? SystemTime : lastSeen ?? SystemTime;
        var shown = $"{SystemTime:d MMMM yyyy}";
        if (last < firstDay) throw new SystemClockException($"This machine's clock shows {shown}, before the world's first day. Set it right and start again.");
        if (SystemTime - last > longestLeap)
            throw new SystemClockException($"The world was last open on {last:d MMMM yyyy}, and this machine's clock shows {shown}. {OverrideHint}");
    }

    /// The clock of the world in this store.
    internal static MonotonicClock Of(BackendStore store, bool isMachineRight = false) => new(GameClock.Current,
        World.LastSeen(store) is not 0 and var lastSeen ? DateTimeOffset.FromUnixTimeMilliseconds(lastSeen).UtcDateTime : null, isMachineRight);

    public DateTime Now
    {
        get
        {
            lock (gate)
            {
                var now = SystemTime + ahead;
                if (now - last > longestLeap)
                    Tell($"This machine's clock has leapt to {SystemTime:d MMMM yyyy}. The world doesn't follow it.");
                if (last - now > longestCorrection)
                    Tell($"The world stands at {last:d MMMM yyyy HH:mm} UTC, but this machine's clock at {SystemTime:d MMMM yyyy HH:mm}. {OverrideHint}");
                if (now < last || now - last > longestLeap) (ahead, now) = (ahead + (last - now), last);
                return (last = now).ToLocalTime();
            }
        }
    }

    public DateTime Today => Now.Date;

    static void Tell(string text) => DefaultLogFormatter.Write(Console.Error, text);

    DateTime SystemTime => deviceClock.Now.ToUniversalTime();
}

public sealed class SystemClockException(string message) : Exception(message);

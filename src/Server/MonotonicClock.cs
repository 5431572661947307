using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Server;

/// Decides cycles, limits and the order of chats, so it never runs back: when the machine's clock does, this one goes on from where it stood.
/// It doesn't leap far ahead either, as nothing brings a world back from there but whoever runs it.
public sealed class MonotonicClock : ITimeProvider
{
    /// Those who play once a week never meet it.
    static readonly TimeSpan longestLeap = TimeSpan.FromDays(8);

    /// Passes, seasons and events all count from earlier days.
    static readonly DateTime firstDay = new(2026, 2, 3, 0, 0, 0, DateTimeKind.Utc);

    const string WayOut = "If the machine is right, start once with --ClockIsRight=true";

    readonly ITimeProvider machine;
    readonly Lock gate = new();
    DateTime last;
    TimeSpan ahead;

    /// <param name="lastSeen">When the world was last open; null for a new one.</param>
    /// <param name="isMachineRight">Then the world goes by the machine's clock, ahead or back.</param>
    public MonotonicClock(ITimeProvider machine, DateTime? lastSeen, bool isMachineRight = false)
    {
        this.machine = machine;
        last = isMachineRight ? Machine : lastSeen ?? Machine;
        var shown = $"{Machine:d MMMM yyyy}";
        if (last < firstDay) throw new WrongClockException($"This machine's clock shows {shown}, before the world's first day. Set it right and start again.");
        if (Machine - last > longestLeap)
            throw new WrongClockException($"The world was last open on {last:d MMMM yyyy}, and this machine's clock shows {shown}. {WayOut}");
        if (last - Machine > longestLeap) VududuzLogger.LogWarning($"The world stands at {last:d MMMM yyyy}, but this machine's clock at {shown}. {WayOut}");
    }

    public DateTime Now
    {
        get
        {
            lock (gate)
            {
                var now = Machine + ahead;
                if (now - last > longestLeap)
                    VududuzLogger.LogWarning($"This machine's clock has leapt to {Machine:d MMMM yyyy}. The world doesn't follow it.");
                if (now < last || now - last > longestLeap) (ahead, now) = (ahead + (last - now), last);
                return (last = now).ToLocalTime();
            }
        }
    }

    public DateTime Today => Now.Date;

    DateTime Machine => machine.Now.ToUniversalTime();
}

public sealed class WrongClockException(string message) : Exception(message);

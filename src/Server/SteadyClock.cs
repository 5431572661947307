using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Server;

/// Decides cycles, limits and the order of chats, so it never runs back: when the machine's clock does, this one goes on from where it stood.
/// It doesn't leap far ahead either, as nothing brings a world back from there but whoever runs it.
public sealed class SteadyClock : ITimeProvider
{
    /// Those who play once a week never meet it.
    static readonly TimeSpan longestLeap = TimeSpan.FromDays(8);

    readonly ITimeProvider machine;
    readonly Lock gate = new();
    DateTime last;
    TimeSpan ahead;

    /// <param name="lastSeen">When the world was last open; null for a new one.</param>
    /// <param name="isMachineRight">Then the world goes by the machine's clock, ahead or back.</param>
    public SteadyClock(ITimeProvider machine, DateTime? lastSeen, bool isMachineRight = false)
    {
        this.machine = machine;
        last = isMachineRight ? Machine : lastSeen ?? Machine;
        if (Machine - last > longestLeap) throw new LeapException(last, Machine);
        if (last - Machine > longestLeap) VududuzLogger.LogWarning($"The world stands at {last:d MMMM yyyy}, but this machine's clock at {Machine:d MMMM yyyy}. {LeapException.WayOut}");
    }

    public DateTime Now
    {
        get
        {
            lock (gate)
            {
                var now = Machine + ahead;
                if (now - last > longestLeap) VududuzLogger.LogWarning($"This machine's clock has leapt to {Machine:d MMMM yyyy}. The world doesn't follow it.");
                if (now < last || now - last > longestLeap) (ahead, now) = (ahead + (last - now), last);
                return (last = now).ToLocalTime();
            }
        }
    }

    public DateTime Today => Now.Date;

    DateTime Machine => machine.Now.ToUniversalTime();
}

public sealed class LeapException(DateTime last, DateTime now)
    : Exception($"The world was last open on {last:d MMMM yyyy}, and this machine's clock shows {now:d MMMM yyyy}. {WayOut}")
{
    public const string WayOut = "If the machine is right, start once with --ClockIsRight=true";
}

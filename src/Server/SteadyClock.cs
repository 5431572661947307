using Infrastructure.Clocks;

namespace Server;

/// Decides cycles, limits and the order of chats, so it never runs back: when the machine's clock does, this one goes on from where it stood.
sealed class SteadyClock(DateTime notBefore) : ITimeProvider
{
    readonly Lock gate = new();
    DateTime last = notBefore;
    TimeSpan ahead;

    public DateTime Now
    {
        get
        {
            lock (gate)
            {
                var now = DateTime.UtcNow + ahead;
                if (now < last) (ahead, now) = (ahead + (last - now), last);
                return (last = now).ToLocalTime();
            }
        }
    }

    public DateTime Today => Now.Date;
}

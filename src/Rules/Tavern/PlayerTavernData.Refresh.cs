using Infrastructure.Clocks;

namespace Game.Tavern;

/// New guests come every eight hours, and whenever the player asks for them.
public partial class PlayerTavernData
{
    static readonly TimeSpan visit = TimeSpan.FromHours(8);

    public void RefreshIfDue(ITimeProvider clock)
    {
        if (nextUpdateTime == 0) nextUpdateTime = (clock.Now + visit).toTimestamp();
        var late = clock.Now - nextUpdateTime.localTimeFromTimestamp();
        if (late < TimeSpan.Zero) return;
        resetsUsed = 0;
        nextUpdateTime += (long)((Math.Floor(late / visit) + 1) * visit.TotalMilliseconds);
    }

    public void RefreshByRequest() => resetsUsed++;
}

using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Summons;

/// The time at which the tavern is refreshed: every eight hours, or earlier if the player requests it.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerTavernData
{
    const long Interval = 8 * TimeSpan.MillisecondsPerHour;

    [MemoryPackOrder(0)] public int resetsUsed;
    [MemoryPackOrder(1)] public long nextUpdateTime;

    public PlayerTavernData() => ResetNextUpdateTime();

    [MemoryPackIgnore] public int SecondsToRefresh => nextUpdateTime.LocalSecondsUntilTimestamp();

    /// Sets the time at which the tavern is refreshed next. The times of day are always the same, even if the player returns late.
    public void ResetNextUpdateTime()
    {
        var now = GameClock.Current.Now.toTimestamp();
        if (nextUpdateTime == 0 || nextUpdateTime - now > Interval) nextUpdateTime = now;
        if (nextUpdateTime <= now) nextUpdateTime = now + Interval - (now - nextUpdateTime) % Interval;
        resetsUsed = 0;
    }
}

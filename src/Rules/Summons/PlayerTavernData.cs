using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Summons;

/// The timer of the tavern, which restarts every eight hours, and the number of refreshes that the player has requested since. The game doesn't use them for
/// anything else.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerTavernData
{
    const long Interval = 8 * TimeSpan.MillisecondsPerHour;

    [MemoryPackOrder(0)] public int resetsUsed;
    [MemoryPackOrder(1)] public long nextUpdateTime;

    public PlayerTavernData() => ResetNextUpdateTime();

    [MemoryPackIgnore] public int SecondsToRefresh => nextUpdateTime.LocalSecondsUntilTimestamp();

    /// Sets the time of the tavern's next regular refresh, and resets the number of refreshes that the player has requested himself. The times of day are
    /// always the same, even if the player returns late.
    public void ResetNextUpdateTime()
    {
        var now = GameClock.Current.Now.toTimestamp();
        if (nextUpdateTime == 0 || nextUpdateTime - now > Interval) nextUpdateTime = now;
        if (nextUpdateTime <= now) nextUpdateTime = now + Interval - (now - nextUpdateTime) % Interval;
        resetsUsed = 0;
    }
}

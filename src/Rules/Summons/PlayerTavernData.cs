using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Summons;

/// The timer of the tavern, where heroes are summoned, and the number of refreshes that the player has requested since its start. It restarts every eight
/// hours.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerTavernData
{
    const long Interval = 8 * TimeSpan.MillisecondsPerHour;

    [MemoryPackOrder(0)] public int resetsUsed;
    [MemoryPackOrder(1)] public long nextUpdateTime;

    public PlayerTavernData() => ResetNextUpdateTime();

    [MemoryPackIgnore] public int SecondsToRefresh => nextUpdateTime.LocalSecondsUntilTimestamp();

    /// Restarts the eight-hour timer after which the tavern, where heroes are summoned, is refreshed. Also resets the number of times that the player has
    /// refreshed it himself. The timer always ends at the same times of day, even if the player returns late.
    public void ResetNextUpdateTime()
    {
        var now = GameClock.Current.Now.toTimestamp();
        if (nextUpdateTime == 0 || nextUpdateTime - now > Interval) nextUpdateTime = now;
        if (nextUpdateTime <= now) nextUpdateTime = now + Interval - (now - nextUpdateTime) % Interval;
        resetsUsed = 0;
    }
}

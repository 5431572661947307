using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Summons;

/// New guests come every eight hours, and when the player asks for them.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerTavernData
{
    const long Interval = 8 * TimeSpan.MillisecondsPerHour;

    [MemoryPackOrder(0)] public int resetsUsed;
    [MemoryPackOrder(1)] public long nextUpdateTime;

    public PlayerTavernData() => ResetNextUpdateTime();

    [MemoryPackIgnore] public int SecondsToRefresh => nextUpdateTime.LocalSecondsUntilTimestamp();

    /// The hours stay the same, however late the player comes.
    public void ResetNextUpdateTime()
    {
        var now = GameClock.Current.Now.toTimestamp();
        if (nextUpdateTime == 0 || nextUpdateTime - now > Interval) nextUpdateTime = now;
        if (nextUpdateTime <= now) nextUpdateTime = now + Interval - (now - nextUpdateTime) % Interval;
        resetsUsed = 0;
    }
}

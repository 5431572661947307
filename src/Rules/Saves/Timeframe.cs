/*
 * Stores a period as two timestamps and derives everything else from them. The dates and states
 * are left out of the serialized data and calculated again at each access, so IsActive and IsOver
 * follow the game clock.
 */
using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Saves;

/// A period of time, rounded to seconds.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class Timeframe
{
    [MemoryPackOrder(0)] public long startTimeMs;
    [MemoryPackOrder(1)] public long endTimeMs;

    [MemoryPackConstructor] public Timeframe() { }

    public Timeframe(DateTime startTime, DateTime endTime)
    {
        startTimeMs = startTime.toRoundedTimestamp();
        endTimeMs = endTime.toRoundedTimestamp();
    }

    [MemoryPackIgnore] public DateTime StartTime => startTimeMs.localTimeFromTimestamp();
    [MemoryPackIgnore] public DateTime EndTime => endTimeMs.localTimeFromTimestamp();
    [MemoryPackIgnore] public bool IsActive => GameClock.Current.Now.InRange(StartTime, EndTime);
    [MemoryPackIgnore] public bool IsOver => GameClock.Current.Now > EndTime;

    /// <summary>
    /// Periods that only touch don't overlap: with 0 to 1000 and 1000 to 2000, 1000 &lt; 1000 is
    /// false, so ExpandIfNeeded doesn't join them.
    /// </summary>
    public bool Overlaps(Timeframe other) => startTimeMs < other.endTimeMs && other.startTimeMs < endTimeMs;

    /// Merges the other period into this one if they overlap. False if they don't.
    public bool ExpandIfNeeded(Timeframe other)
    {
        if (!Overlaps(other)) return false;
        startTimeMs = Math.Min(startTimeMs, other.startTimeMs);
        endTimeMs = Math.Max(endTimeMs, other.endTimeMs);
        return true;
    }
}

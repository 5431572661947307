/*
 * Holds the saved times and purchases of the builders; MemoryPack recognizes fields by their order
 * numbers, so these must stay and new fields need new ones.
 */
using MemoryPack;

namespace Game.Empire;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EmpireBuildersSaveData
{
    [MemoryPackOrder(0)] public long hiredBuilderStartTimestamp;
    [MemoryPackOrder(1)] public int hiredBuilderMinutesDuration;
    [MemoryPackOrder(2)] public bool didPurchasePermanentSecondBuilder;
    [MemoryPackOrder(3)] public long mainBuilderAvailableAtTimestamp;
    [MemoryPackOrder(4)] public long secondBuilderAvailableAtTimestamp;
    [MemoryPackOrder(5)] public long laterHireEndTimestamp; // see DateTimeUtils.AdjustEndToClock
}

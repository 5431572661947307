/*
 * Holds the start, end, target level and builder slot of one construction, as part of its
 * building's saved record.
 */
using MemoryPack;

namespace Game.Empire;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EmpireConstructionSaveData
{
    [MemoryPackOrder(0)] public long startedAtRoundedTimestamp;
    [MemoryPackOrder(1)] public long completeAtRoundedTimestamp;
    [MemoryPackOrder(2)] public int targetLevel;
    [MemoryPackOrder(3)] public int assignedBuilderSlot;
}

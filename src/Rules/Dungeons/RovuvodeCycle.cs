/*
 * Holds a cycle's days and start for MemoryPack, under order numbers that must stay.
 */
using MemoryPack;

namespace Game.Dungeons;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RovuvodeCycle
{
    [MemoryPackOrder(0)] public List<RovuvodeSingleCycleDay>? days;
    [MemoryPackOrder(1)] public long startTimestamp;
}

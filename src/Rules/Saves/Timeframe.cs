using MemoryPack;

namespace Game.Saves;

/// A stretch of time, in whole seconds.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class Timeframe
{
    [MemoryPackOrder(0)] public long startTimeMs;
    [MemoryPackOrder(1)] public long endTimeMs;
}

using MemoryPack;

namespace Game.Ads;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class AdPlacementData
{
    [MemoryPackOrder(0)] public string? name;
    [MemoryPackOrder(1)] public int watchedCount;
    [MemoryPackOrder(2)] public long lastWatched;
}

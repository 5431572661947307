using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EndedCycleDataSDO
{
    [MemoryPackOrder(1)] public long score;
    [MemoryPackOrder(2)] public int rank;
    [MemoryPackOrder(3)] public TierType tier;
    [MemoryPackOrder(4)] public int eventId;
}

/*
 * Saved result of an ended raids arena cycle, which TowersArenaSaveData holds until
 * ForgetEndedCycle. An activeClass of -1 means that none was set.
 */
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaEndedCycleDataSDO : IEndedCycle
{
    [MemoryPackOrder(0)] public long score { get; set; }
    [MemoryPackOrder(1)] public int rank { get; set; }
    [MemoryPackOrder(2)] public TierType tier { get; set; }
    [MemoryPackOrder(3)] public int eventId { get; set; }
    [MemoryPackOrder(4)] public int activeClass { get; set; } = -1;
}

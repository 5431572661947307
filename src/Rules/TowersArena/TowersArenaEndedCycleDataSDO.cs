/*
 * Keeps the result of a cycle that is over, apart from the data of the cycles themselves.
 * TowersArenaSaveData holds at most one.
 */
using Game.Arena;
using MemoryPack;

namespace Game.TowersArena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaEndedCycleDataSDO
{
    [MemoryPackOrder(0)] public long score;
    [MemoryPackOrder(1)] public int rank;
    [MemoryPackOrder(2)] public TierType tier;
    [MemoryPackOrder(3)] public int eventId;
    [MemoryPackOrder(4)] public int activeClass = -1;
}

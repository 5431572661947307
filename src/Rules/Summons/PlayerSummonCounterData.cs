/*
 * Stores two lifetime counters with MemoryPack, which identifies them by their order numbers.
 */
using MemoryPack;

namespace Game.Summons;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerSummonCounterData
{
    [MemoryPackOrder(0)] public int lifetimeTokensCount;
    [MemoryPackOrder(1)] public int lifetimeSummonsCount;
}

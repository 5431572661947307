using MemoryPack;

namespace Game.Summons;

/// A correction of the player's summon counters, sent by customer support.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SupportSummonCountersAdjustments
{
    [MemoryPackOrder(0)] public int tokensDelta;
    [MemoryPackOrder(1)] public int summonsDelta;
    [MemoryPackOrder(2)] public bool shouldReset;
}

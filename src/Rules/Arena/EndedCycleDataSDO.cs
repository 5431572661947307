/*
 * Stores the result of an ended arena cycle with MemoryPack, which identifies each member by its
 * order number.
 */
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EndedCycleDataSDO : IEndedCycle
{
    [MemoryPackOrder(1)] public long score { get; set; }
    [MemoryPackOrder(2)] public int rank { get; set; }
    [MemoryPackOrder(3)] public TierType tier { get; set; }
    [MemoryPackOrder(4)] public int eventId { get; set; }
}

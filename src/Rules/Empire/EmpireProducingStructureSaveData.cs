/*
 * Adds the last payout's time to a building's record; the order number continues those of the base
 * class.
 */
using MemoryPack;

namespace Game.Empire;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EmpireProducingStructureSaveData : EmpireStructureSaveDataBase
{
    [MemoryPackOrder(3)] public long lastPayoutAtRoundedTimestamp;
}

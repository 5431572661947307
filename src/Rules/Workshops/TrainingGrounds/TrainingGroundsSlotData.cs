using MemoryPack;

namespace Game.Workshops.TrainingGrounds;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TrainingGroundsSlotData
{
    [MemoryPackOrder(0)] public int slotLevel; // 0 if the slot is locked
    [MemoryPackOrder(1)] public int characterSerialId; // 0 if the slot is empty
    [MemoryPackOrder(2)] public long startTime;
}

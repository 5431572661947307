using MemoryPack;

namespace Game.Missions;

/// How often one mission's deed was done.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerActionCounterData
{
    [MemoryPackOrder(0)] public MissionType questId;
    [MemoryPackOrder(1)] public int count;
    [MemoryPackOrder(2)] public string? subdivisionId;
}

using MemoryPack;

namespace Game.Missions;

/// The counter for one type of action.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerActionCounterData
{
    [MemoryPackOrder(0)] public MissionType questId;
    [MemoryPackOrder(1)] public int count;
    [MemoryPackOrder(2)] public string? subdivisionId;
}

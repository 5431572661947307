using MemoryPack;

namespace Game.Missions;

/// Counts how often the player has done one type of action that quests require, such as winning a battle.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerActionCounterData
{
    [MemoryPackOrder(0)] public MissionType questId;
    [MemoryPackOrder(1)] public int count;
    [MemoryPackOrder(2)] public string? subdivisionId;
}

using MemoryPack;

namespace Game.Missions;

/// A quest as it was offered; its numbers stay when the tables change.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SideQuestData
{
    [MemoryPackOrder(1)] public MissionType questID;
    [MemoryPackOrder(4)] public string? questGraphic;
    [MemoryPackOrder(5)] public QuestVictoryCondition? victoryCondition;
    [MemoryPackOrder(6)] public string? minimumAppVersion;
    [MemoryPackOrder(7)] public QuestAvailability? questAvailability;
    [MemoryPackOrder(8)] public string? subdivisionId;
    [MemoryPackOrder(9)] public int[]? variable1Levels;
    [MemoryPackOrder(10)] public SideQuestType type;
    [MemoryPackOrder(11)] public MissionGoal[]? goals;
}

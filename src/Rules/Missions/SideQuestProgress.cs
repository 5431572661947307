using MemoryPack;

namespace Game.Missions;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SideQuestProgress
{
    [MemoryPackOrder(0)] public MissionType sideQuestId;
    [MemoryPackOrder(1)] public int currProgress;
    [MemoryPackOrder(2)] public int goal; // 0 if the goal is defined by the table of levels
    [MemoryPackOrder(3)] public QuestStatus status;
    [MemoryPackOrder(4)] public int level;
    [MemoryPackOrder(5)] public bool isLocked;
}

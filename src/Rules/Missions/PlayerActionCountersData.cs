using MemoryPack;

namespace Game.Missions;

/// The counters of the player's actions for one type of quest list, such as the daily quests.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerActionCountersData
{
    [MemoryPackOrder(0)] public SideQuestType type;
    [MemoryPackOrder(1)] public PlayerActionCounters counters { get => field ??= new(); set; }
}

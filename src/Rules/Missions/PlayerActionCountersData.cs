using MemoryPack;

namespace Game.Missions;

/// The counters for one type of quest list.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerActionCountersData
{
    [MemoryPackOrder(0)] public SideQuestType type;
    [MemoryPackOrder(1)] public PlayerActionCounters counters { get => field ??= new(); set; }
}

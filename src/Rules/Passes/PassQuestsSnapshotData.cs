using Game.Missions;
using MemoryPack;

namespace Game.Passes;

/// A pass's list of quests with its progress, stored when the cycle was left, in case the player returns to it after correcting the system clock.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PassQuestsSnapshotData
{
    [MemoryPackOrder(0)] public SideQuestType type;
    [MemoryPackOrder(1)] public int cycle;
    [MemoryPackOrder(2)] public long nextReset; // 0 for quests that last for the whole cycle
    [MemoryPackOrder(3)] public List<SideQuestProgress> progress { get => field ??= []; set; }
    [MemoryPackOrder(4)] public Dictionary<int, BattlePassMissionSlotConfig> slots { get => field ??= []; set; }
    [MemoryPackOrder(5)] public List<PlayerActionCounterData> deeds { get => field ??= []; set; }
}

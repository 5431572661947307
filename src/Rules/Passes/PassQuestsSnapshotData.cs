using Game.Missions;
using MemoryPack;

namespace Game.Passes;

/// A pass's list of quests as it was when the player's clock left the season, and what he had done for it.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PassQuestsSnapshotData
{
    [MemoryPackOrder(0)] public SideQuestType type;
    [MemoryPackOrder(1)] public int cycle;
    [MemoryPackOrder(2)] public long nextReset; // 0 for what lasts as long as the season
    [MemoryPackOrder(3)] public List<SideQuestProgress> progress { get => field ??= []; set; }
    [MemoryPackOrder(4)] public Dictionary<int, BattlePassMissionSlotConfig> slots { get => field ??= []; set; }
    [MemoryPackOrder(5)] public List<PlayerActionCounterData> deeds { get => field ??= []; set; }
}

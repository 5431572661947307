/*
 * Holds the saved quests, progress and claim flag of a periodic quest list for users of
 * IPlayerPeriodicData, along with the battle pass missions by slot.
 */
using Game.Passes;
using MemoryPack;

namespace Game.Missions;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerPeriodicData : IPlayerPeriodicData
{
    [MemoryPackOrder(0)] public List<SideQuestData> quests { get => field ??= []; set; }
    /// <summary>
    /// For lists with milestones, PlayerSideQuestManager matches progress to definitions by
    /// position, so the order must be kept.
    /// </summary>
    [MemoryPackOrder(1)] public List<SideQuestProgress> questsProgress { get => field ??= []; set; }
    [MemoryPackOrder(2)] public bool isCompleteAllQuestsClaimed;
    [MemoryPackOrder(3)] public Dictionary<int, BattlePassMissionSlotConfig> battlePassSlotToConfig { get => field ??= []; set; }

    List<SideQuestData> IPlayerPeriodicData.Quests => quests;
    List<SideQuestProgress> IPlayerPeriodicData.QuestsProgress => questsProgress;
    bool IPlayerPeriodicData.IsCompleteAllQuestsClaimed { get => isCompleteAllQuestsClaimed; set => isCompleteAllQuestsClaimed = value; }
    Dictionary<int, BattlePassMissionSlotConfig> IPlayerPeriodicData.BattlePassSlotToConfig => battlePassSlotToConfig;
}

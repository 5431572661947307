using Game.Passes;

namespace Game.Missions;

/// The saved quests of a day, a week or another period.
public interface IPlayerPeriodicData
{
    List<SideQuestData> Quests { get; }
    List<SideQuestProgress> QuestsProgress { get; }
    bool IsCompleteAllQuestsClaimed { get; set; }
    Dictionary<int, BattlePassMissionSlotConfig>? BattlePassSlotToConfig { get; }
}

using Game.Passes;

namespace Game.Missions;

/// The quests of a day, a week or any other period.
public interface IPlayerPeriodicData
{
    List<SideQuestData> Quests { get; }
    List<SideQuestProgress> QuestsProgress { get; }
    bool IsCompleteAllQuestsClaimed { get; set; }
    Dictionary<int, BattlePassMissionSlotConfig>? BattlePassSlotToConfig { get; }
}

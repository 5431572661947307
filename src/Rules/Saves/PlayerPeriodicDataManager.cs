using Game.Missions;

namespace Game.Saves;

/// A period longer than a day. It doesn't end by the clock, but when the player has done all its quests.
public sealed class PlayerPeriodicDataManager(PlayerData data, SideQuestType sideQuestType, IResetsPeriodicData quests)
{
    public bool ShouldTriggerUpdate => data.GetSideQuestPeriodicData(sideQuestType).IsCompleteAllQuestsClaimed;

    /// The quests of a season end with the season.
    public void RefreshData()
    {
        if (sideQuestType == SideQuestType.WeeklyTemplate) quests.ResetWeeklyData();
        else if (sideQuestType == SideQuestType.MonthlyTemplate) quests.ResetMonthlyData();
    }
}

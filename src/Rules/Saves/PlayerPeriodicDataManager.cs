using Game.Missions;

namespace Game.Saves;

/// A period of quests, such as a week or a month. It ends when all its quests are completed, not at a certain time.
public sealed class PlayerPeriodicDataManager(PlayerData data, SideQuestType sideQuestType, IResetsPeriodicData quests)
{
    public bool ShouldTriggerUpdate => data.GetSideQuestPeriodicData(sideQuestType).IsCompleteAllQuestsClaimed;

    /// Resets weekly and monthly quests. Other periods are reset by their own features.
    public void RefreshData()
    {
        if (sideQuestType == SideQuestType.WeeklyTemplate) quests.ResetWeeklyData();
        else if (sideQuestType == SideQuestType.MonthlyTemplate) quests.ResetMonthlyData();
    }
}

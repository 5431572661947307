using Game.Missions;

namespace Game.Saves;

/// A period of quests, such as a week or a month. It ends when all its quests are completed, not at a certain time.
public sealed class PlayerPeriodicDataManager(PlayerData data, SideQuestType sideQuestType, IResetsPeriodicData quests)
{
    public bool ShouldTriggerUpdate => data.GetSideQuestPeriodicData(sideQuestType).IsCompleteAllQuestsClaimed;

    /// Replaces the weekly or monthly quests by new ones, without checking whether that is due. Does nothing for other kinds of quests.
    public void RefreshData()
    {
        if (sideQuestType == SideQuestType.WeeklyTemplate) quests.ResetWeeklyData();
        else if (sideQuestType == SideQuestType.MonthlyTemplate) quests.ResetMonthlyData();
    }
}

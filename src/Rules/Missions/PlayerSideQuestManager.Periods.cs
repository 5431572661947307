using Game.Saves;

namespace Game.Missions;

/// The part for periodic lists. Daily quests end at midnight. Weekly and monthly ones end only when the reward for completing all of them is claimed.
public sealed partial class PlayerSideQuestManager
{
    readonly Dictionary<SideQuestType, QuestGenerator> generators = [];

    public void RefreshQuestListIfNeeded()
    {
        if (LocalPlayer is not { } player || generators.Count == 0) return;
        if (IsMissing(SideQuestType.DailyTemplate) || dailyDataManager.Value.shouldTriggerUpdate) dailyDataManager.Value.ResetNextUpdateTime();
        foreach (var type in (ReadOnlySpan<SideQuestType>)[SideQuestType.WeeklyTemplate, SideQuestType.MonthlyTemplate])
        {
            var period = new PlayerPeriodicDataManager(player.data, type, this);
            if (IsMissing(type) || period.ShouldTriggerUpdate) period.RefreshData();
        }
        if (IsMissing(SideQuestType.GuildActivity)) ResetGuildActivityData();

        bool IsMissing(SideQuestType type) => player.data.GetSideQuestPeriodicData(type).Quests.Count == 0 && generators[type].CanOffer;
    }

    public void RefreshLockedQuestsState()
    {
        if (LocalPlayer is not { } player) return;
        foreach (var (type, generator) in generators)
        {
            var record = player.data.GetSideQuestPeriodicData(type);
            DropLostQuests(type, record);
            generator.RefreshQuestLockedState(record);
        }
    }

    public void ResetDailyData()
    {
        Reset(SideQuestType.DailyTemplate);
        ResetDailySeasonalData();
        ResetGuildActivityData();
        TellOfNewList();
    }

    public void ResetWeeklyData() => Reset(SideQuestType.WeeklyTemplate);
    public void ResetMonthlyData() => Reset(SideQuestType.MonthlyTemplate);

    void ResetGuildActivityData() => Reset(SideQuestType.GuildActivity);

    /// Resets the daily quests of a season. The quests themselves are part of the season.
    void ResetDailySeasonalData()
    {
        if (LocalPlayer is not { } player) return;
        player.data.dailySeasonalData.isCompleteAllQuestsClaimed = false;
        playerActionsCountManager.ResetCounters(SideQuestType.SeasonalDaily, null, resetAll: true);
    }

    /// Creates a new list. Its first quest only requires the player to log in, so it is completed immediately.
    void Reset(SideQuestType type)
    {
        if (LocalPlayer is not { } player || !generators.TryGetValue(type, out var generator)) return;
        var record = player.data.GetSideQuestPeriodicData(type);
        record.IsCompleteAllQuestsClaimed = false;
        playerActionsCountManager.ResetCounters(type, null, resetAll: true);
        generator.RefreshQuests(record);
        LoadCurrentQuests(type, record);
        NotifyLoginMission();
    }

    /// Loads the saved quests with their progress. If some progress is missing because the save is damaged, those quests start again.
    void LoadCurrentQuests(SideQuestType type, IPlayerPeriodicData record)
    {
        for (var i = record.QuestsProgress.Count; i < record.Quests.Count; i++) record.QuestsProgress.Add(Begin(record.Quests[i].questID));
        quests[type].Clear();
        foreach (var (quest, progress) in record.Quests.Zip(record.QuestsProgress)) quests[type].Add(new(quest, progress));
        sortings++;
    }

    /// Removes quests that no longer exist or require a guild that the player has left, since the reward for completing all quests would be impossible.
    /// Completed ones are kept, so that they can be claimed.
    void DropLostQuests(SideQuestType type, IPlayerPeriodicData record)
    {
        var list = quests[type];
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (list[i].status != QuestStatus.InProgress || GetMissionBySideQuest(list[i]) is not null && availability.IsPossible(list[i].data)) continue;
            var place = record.Quests.IndexOf(list[i].data);         // completed quests are moved up in the list, so the index differs
            list.RemoveAt(i);
            record.Quests.RemoveAt(place);
            record.QuestsProgress.RemoveAt(place);
        }
    }

    static SideQuestProgress Begin(MissionType questId, QuestStatus status = QuestStatus.InProgress) => new() { sideQuestId = questId, status = status };
}

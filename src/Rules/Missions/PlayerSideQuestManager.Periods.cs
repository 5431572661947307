using Game.Saves;

namespace Game.Missions;

/// A day's list ends at midnight; that of a week and of a month when its great prize is taken, and never by the calendar.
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

    /// Its quests come with the season.
    void ResetDailySeasonalData()
    {
        if (LocalPlayer is not { } player) return;
        player.data.dailySeasonalData.isCompleteAllQuestsClaimed = false;
        playerActionsCountManager.ResetCounters(SideQuestType.SeasonalDaily, null, resetAll: true);
    }

    /// Draws a new list. Its first quest only asks the player to come, and is done at once.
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

    /// Both lists of the record belong together; of a damaged one the missing progress begins anew.
    void LoadCurrentQuests(SideQuestType type, IPlayerPeriodicData record)
    {
        for (var i = record.QuestsProgress.Count; i < record.Quests.Count; i++) record.QuestsProgress.Add(Begin(record.Quests[i].questID));
        quests[type].Clear();
        foreach (var (quest, progress) in record.Quests.Zip(record.QuestsProgress)) quests[type].Add(new(quest, progress));
        sortings++;
    }

    /// Drops quests that are gone from the tables, or need a guild that the player has left: the list's great prize would be out of reach.
    /// Those that are done already are still paid.
    void DropLostQuests(SideQuestType type, IPlayerPeriodicData record)
    {
        var list = quests[type];
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (list[i].status != QuestStatus.InProgress || GetMissionBySideQuest(list[i]) is not null && availability.IsPossible(list[i].data)) continue;
            var place = record.Quests.IndexOf(list[i].data);         // what is done has moved up in the list
            list.RemoveAt(i);
            record.Quests.RemoveAt(place);
            record.QuestsProgress.RemoveAt(place);
        }
    }

    static SideQuestProgress Begin(MissionType questId, QuestStatus status = QuestStatus.InProgress) => new() { sideQuestId = questId, status = status };
}

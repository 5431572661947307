using Game.Missions.Templates;
using Game.Passes;
using Game.Rewards;
using Infrastructure.Logging;

namespace Game.Missions;

/// The part that returns quests. It is used by badges and progress bars all the time, so it allocates nothing.
public sealed partial class PlayerSideQuestManager
{
    public List<SideQuest> GetActiveSideQuests(SideQuestType type, List<SideQuest> result)
    {
        result.Clear();
        foreach (var quest in UpToDate(type))
            if (quest.status != QuestStatus.Claimed || !type.IsProgressionLikeType()) result.Add(quest);
        return result;
    }

    public Mission? GetMissionBySideQuest(SideQuest quest) => quest.mission ??= FindMission(quest);

    public SideQuest? GetMissionWithId(MissionType missionId, SideQuestType type, string? subdivisionId)
    {
        var isExact = type.IsPassType() || type.IsProgressionLikeType();
        foreach (var quest in UpToDate(type))
        {
            if (quest.questID == missionId && (quest.status != QuestStatus.Claimed || !type.IsProgressionLikeType())
                && (!isExact || Mission.AreSubdivisionIdsEqual(quest.subdivisionId, subdivisionId))) return quest;
        }
        return null;
    }

    public int GetMissionCurrentProgress(SideQuest quest) => playerActionsCountManager.GetActionCount(quest.questID, quest.type, quest.subdivisionId);
    public string? SubdivisionIdFromSideQuest(SideQuest quest) => quest.subdivisionId;
    public (string Name, string Description) GetLocalizedNameAndDescription(SideQuest quest) =>
        GetMissionBySideQuest(quest) is { } mission ? (mission.Name, mission.Description) : ("", "");

    public bool ShouldPresentLoginNotification(SideQuest quest) => quest != nextSideQuestToSkipNotifcation && quest.questID != MissionType.Login;

    public IReadOnlyList<CompleteAllMissionsConfig> GetCompleteAllMissionsConfig(SideQuestType type) => type.IsProgressionLikeType()
        ? [.. GetProgressionMissionSections(type).Select(section => section.CompleteAllMissionsConfig).OfType<CompleteAllMissionsConfig>()]
        : missionConfigs.GetMissionsConfig(type, 0)?.CompleteAllMissionsConfig is { } all ? [all] : [];

    public bool HasQuestsWithMatchingReward(SideQuestType type, Predicate<PlayerReward> predicate)
    {
        foreach (var quest in UpToDate(type))
            if (quest.status != QuestStatus.Claimed && quest.rewards.Exists(predicate)) return true;
        if (type == SideQuestType.DailyTemplate && LocalPlayer?.data.dailyData.isCompleteAllQuestsClaimed == true) return false;
        return GetCompleteAllMissionsConfig(type).Any(all => all.Rewards.Any(reward => predicate(reward)));
    }

    public bool HasUnclaimedRewards(SideQuestType type) => HasQuestsMatchingStatus(type, QuestStatus.Completed);
    public bool DidClaimAllRewards(SideQuestType type) => AreAllQuestsMatchingStatus(type, QuestStatus.Claimed);

    public bool HasQuestsMatchingStatus(SideQuestType type, QuestStatus status)
    {
        foreach (var quest in UpToDate(type))
            if (quest.status == status) return true;
        return false;
    }

    public bool AreAllQuestsMatchingStatus(SideQuestType type, QuestStatus status)
    {
        foreach (var quest in UpToDate(type))
            if (quest.status != status) return false;
        return true;
    }

    public bool HasCompletedQuests(SideQuestType type) =>
        type.IsProgressionLikeType() && CanCollectAnyProgressionCompletionReward(type) || HasQuestsMatchingStatus(type, QuestStatus.Completed);

    public bool HasCompletedQuests() => HasCompletedDailyQuests || HasCompletedWeeklyQuests || HasCompletedMonthlyQuests || HasCompletedProgressionQuests;
    public bool HasCompletedProgressionQuests => HasCompletedQuests(SideQuestType.ProgressionTemplate);
    public bool HasCompletedDailyQuests => HasCompletedQuests(SideQuestType.DailyTemplate);
    public bool HasCompletedWeeklyQuests => HasCompletedQuests(SideQuestType.WeeklyTemplate);
    public bool HasCompletedMonthlyQuests => HasCompletedQuests(SideQuestType.MonthlyTemplate);
    public bool HasCompletedSeasonalQuests => HasCompletedQuests(SideQuestType.Seasonal);
    public bool HasCompletedSeasonalDailyQuests => HasCompletedQuests(SideQuestType.SeasonalDaily);

    public bool HasUncompletedDailyQuests => HasQuestsMatchingStatus(SideQuestType.DailyTemplate, QuestStatus.InProgress);
    public bool HasUncompletedWeeklyQuests => HasQuestsMatchingStatus(SideQuestType.WeeklyTemplate, QuestStatus.InProgress);
    public bool HasUncompletedMonthlyQuests => HasQuestsMatchingStatus(SideQuestType.MonthlyTemplate, QuestStatus.InProgress);
    public bool HasUncompletedSeasonalQuests => HasQuestsMatchingStatus(SideQuestType.Seasonal, QuestStatus.InProgress);
    public bool HasUncompletedSeasonalDailyQuests => HasQuestsMatchingStatus(SideQuestType.SeasonalDaily, QuestStatus.InProgress);

    public bool HasUnclaimedCompleteAllQuest(SideQuestType type) => !type.IsProgressionLikeType()
        && LocalPlayer?.data.GetSideQuestPeriodicData(type).IsCompleteAllQuestsClaimed == false && AreAllQuestsMatchingStatus(type, QuestStatus.Claimed);

    public bool HasUnclaimedCompleteAllQuest() =>
        HasUnclaimedCompleteAllQuest(SideQuestType.DailyTemplate) || HasUnclaimedCompleteAllQuest(SideQuestType.WeeklyTemplate)
        || HasUnclaimedCompleteAllQuest(SideQuestType.MonthlyTemplate);

    /// Updates the quests of a list. Those that have reached their target are completed.
    List<SideQuest> UpToDate(SideQuestType type)
    {
        var list = quests[type];
        for (var i = 0; i < list.Count; i++)
        {
            var before = sortings;
            RefreshSideQuest(list[i], 0, null, shouldNotifyProgress: false);
            if (sortings != before) i = -1;                       // the order has changed, so start again
        }
        return list;
    }

    /// Finds the mission of a quest. If several have the same type, uses the one with the same goals. A quest keeps its goals even if the definition has
    /// changed since.
    Mission? FindMission(SideQuest quest)
    {
        if (!missionTypeToMission.TryGetValue(quest.questID, out var known))
        {
            VududuzLogger.LogError($"Could not find mission for side quest {quest.questID} in missionTypeToMission");
            return null;
        }
        var fitting = known.FindAll(mission => mission.SideQuestType == quest.type
            && Mission.AreSubdivisionIdsEqual(mission.SubdivisionId, quest.subdivisionId));
        if (fitting.Count == 0)
            VududuzLogger.LogError($"Could not find mission for side quest {quest.questID}, type {quest.type} and subdivision id {quest.subdivisionId}");
        return quest.data.goals is not { } goals ? fitting.LastOrDefault()
            : fitting.Find(mission => mission.Goals.SequenceEqual(goals))
            ?? (fitting is [.., var last] ? MissionTypeRegistry.Create(services, last.dto with { goals = goals }, quest.type) : null);
    }
}

/*
 * Answers queries about quests for callers that know just a SideQuestType or a quest. ListOf finds
 * the list of the type, and that list, its track form SequentialQuestList or the shared counters
 * supply the answer. A type without a list gets a neutral default such as null, 0, false or an
 * empty result, except that AreAllQuestsMatchingStatus gives true. Queries that search the quests
 * here go through GetActiveSideQuests, which calls UpToDate on the list first.
 */
using Game.Missions.Templates;
using Game.Passes;
using Game.Rewards;

namespace Game.Missions;

public sealed partial class PlayerSideQuestManager
{
    public bool HasCompletedProgressionQuests => HasCompletedQuests(SideQuestType.ProgressionTemplate);
    public bool HasCompletedDailyQuests => HasCompletedQuests(SideQuestType.DailyTemplate);
    public bool HasCompletedWeeklyQuests => HasCompletedQuests(SideQuestType.WeeklyTemplate);
    public bool HasCompletedMonthlyQuests => HasCompletedQuests(SideQuestType.MonthlyTemplate);
    public bool HasCompletedSeasonalQuests => HasCompletedQuests(SideQuestType.Seasonal);
    public bool HasCompletedSeasonalDailyQuests => HasCompletedQuests(SideQuestType.SeasonalDaily);

    /// <summary>
    /// Asks for a quest in progress and doesn't negate HasCompletedDailyQuests, so a mixed list can
    /// satisfy both. A type without a list satisfies neither.
    /// </summary>
    public bool HasUncompletedDailyQuests => HasQuestsMatchingStatus(SideQuestType.DailyTemplate, QuestStatus.InProgress);
    public bool HasUncompletedWeeklyQuests => HasQuestsMatchingStatus(SideQuestType.WeeklyTemplate, QuestStatus.InProgress);
    public bool HasUncompletedMonthlyQuests => HasQuestsMatchingStatus(SideQuestType.MonthlyTemplate, QuestStatus.InProgress);
    public bool HasUncompletedSeasonalQuests => HasQuestsMatchingStatus(SideQuestType.Seasonal, QuestStatus.InProgress);
    public bool HasUncompletedSeasonalDailyQuests => HasQuestsMatchingStatus(SideQuestType.SeasonalDaily, QuestStatus.InProgress);

    /// <summary>
    /// Fills and returns the list passed in, so callers can reuse one. Its earlier content is lost,
    /// even if the type has no quests.
    /// </summary>
    public List<SideQuest> GetActiveSideQuests(SideQuestType type, List<SideQuest> result)
    {
        result.Clear();
        if (ListOf(type) is not { } list) return result;
        // Tracks leave out claimed quests, while other lists return them too, so a caller must
        // check the status if it needs unclaimed ones.
        foreach (var quest in list.UpToDate())
            if (quest.status != QuestStatus.Claimed || list is not SequentialQuestList) result.Add(quest);
        return result;
    }

    public Mission? GetMissionBySideQuest(SideQuest quest) => ListOf(quest.type)?.MissionOf(quest);

    public SideQuest? GetMissionWithId(MissionType missionId, SideQuestType type, string? subdivisionId)
    {
        // In passes and tracks the subdivision must match as well. Elsewhere the first quest with
        // the id is returned and the subdivision is ignored.
        var isExact = type.IsPassType() || type.IsProgressionLikeType();
        return GetActiveSideQuests(type, []).Find(quest => quest.questID == missionId
            && (!isExact || Mission.AreSubdivisionIdsEqual(quest.subdivisionId, subdivisionId)));
    }

    public int GetMissionCurrentProgress(SideQuest quest) => services.Counters.GetActionCount(quest.questID, quest.type, quest.subdivisionId);
    public string? SubdivisionIdFromSideQuest(SideQuest quest) => quest.subdivisionId;
    public (string Name, string Description) GetLocalizedNameAndDescription(SideQuest quest) =>
        GetMissionBySideQuest(quest) is { } mission ? (mission.Name, mission.Description) : ("", "");

    /// <summary>
    /// Login quests and the quest that a track has just opened are excluded. For a type without a
    /// track JustOpened is null, which differs from the quest, so the second test passes.
    /// </summary>
    public bool ShouldPresentLoginNotification(SideQuest quest) => quest.questID != MissionType.Login
        && ListOf<SequentialQuestList>(quest.type)?.JustOpened != quest;

    public IReadOnlyList<CompleteAllMissionsConfig> GetCompleteAllMissionsConfig(SideQuestType type) => ListOf(type)?.CompleteAllConfigs ?? [];

    /// <summary>
    /// Looks at quests not yet claimed, then at the reward for completing all. For daily quests the
    /// second part counts until that reward is claimed, while other types skip this check. Without
    /// a player it is taken as unclaimed.
    /// </summary>
    public bool HasQuestsWithMatchingReward(SideQuestType type, Predicate<PlayerReward> predicate) =>
        GetActiveSideQuests(type, []).Exists(quest => quest.status != QuestStatus.Claimed && quest.rewards.Exists(predicate))
        || (type != SideQuestType.DailyTemplate || services.Players.LocalPlayer?.data.dailyData.isCompleteAllQuestsClaimed != true)
            && GetCompleteAllMissionsConfig(type).Any(all => all.Rewards.Any(reward => predicate(reward)));

    public bool HasUnclaimedRewards(SideQuestType type) => HasQuestsMatchingStatus(type, QuestStatus.Completed);
    public bool DidClaimAllRewards(SideQuestType type) => AreAllQuestsMatchingStatus(type, QuestStatus.Claimed);
    public bool HasQuestsMatchingStatus(SideQuestType type, QuestStatus status) => ListOf(type)?.Has(status) == true;
    /// <summary>
    /// A missing list yields null, and null != false is true, so DidClaimAllRewards also reports
    /// true for a type without a list.
    /// </summary>
    public bool AreAllQuestsMatchingStatus(SideQuestType type, QuestStatus status) => ListOf(type)?.AreAll(status) != false;

    public bool HasCompletedQuests(SideQuestType type) => ListOf(type)?.HasCompleted == true;
    public bool HasCompletedQuests() => HasCompletedDailyQuests || HasCompletedWeeklyQuests || HasCompletedMonthlyQuests || HasCompletedProgressionQuests;

    public bool HasUnclaimedCompleteAllQuest(SideQuestType type) => ListOf(type)?.HasUnclaimedCompleteAll == true;
    public bool HasUnclaimedCompleteAllQuest() =>
        HasUnclaimedCompleteAllQuest(SideQuestType.DailyTemplate) || HasUnclaimedCompleteAllQuest(SideQuestType.WeeklyTemplate)
        || HasUnclaimedCompleteAllQuest(SideQuestType.MonthlyTemplate);

    // The progression tracks

    public Mission? GetActiveProgressionMission(SideQuestType type) => ListOf<SequentialQuestList>(type)?.OpenQuest?.mission;
    /// <summary>
    /// Gives the section while a quest is open, and null once there is none, even if the track
    /// still has an ActiveSection.
    /// </summary>
    public MissionConfigsDataObject? GetActiveNoneCompletedProgressionMissionConfig(SideQuestType type) =>
        ListOf<SequentialQuestList>(type) is { OpenQuest: not null } track ? track.ActiveSection : null;

    public int GetActiveProgressionMissionAbsoluteIndex(SideQuestType type) => ListOf<SequentialQuestList>(type)?.AbsoluteIndex ?? 0;
    public int GetProgressionSectionsCount(SideQuestType type) => ListOf<SequentialQuestList>(type)?.SectionsCount ?? 0;
    public ProgressionSectionModel? GetProgressionModelAt(int index, SideQuestType type) => ListOf<SequentialQuestList>(type)?.ModelAt(index);
    public string? GetActiveProgressionTitleTerm(SideQuestType type) => ListOf<SequentialQuestList>(type)?.TitleTerm;

    /// <summary>
    /// Comparing with true turns a missing track into false, here and in the checks below.
    /// </summary>
    public bool HasNextProgressionBatch(SideQuestType type) => ListOf<SequentialQuestList>(type)?.HasNextBatch == true;
    public bool CanShowNextBatchButton(SideQuestType type) => ListOf<SequentialQuestList>(type)?.CanShowNextBatch == true;
    public bool CanAdvanceToNextProgressionBatch(SideQuestType type) => ListOf<SequentialQuestList>(type)?.CanAdvance == true;
    public bool IsFinalProgressionRewardCollected(SideQuestType type) => ListOf<SequentialQuestList>(type)?.IsFinalRewardCollected == true;
}

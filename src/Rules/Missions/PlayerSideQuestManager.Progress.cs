/*
 * Turns the player's actions into counter changes and then into quest status. Payloads go through
 * Offer, where the quest's own mission decides the amount. State checks go through
 * UpdateQueryMission, which measures a value and overwrites the counter. Typed reports go through
 * TellAll, which raises a counter by mission type and subdivision. These paths share the quest
 * lists and the counters of playerActionsCountManager, and lead to RefreshSideQuest, which
 * evaluates the victory condition, completes the quest and raises the events. The counter is
 * changed before that call, so that the evaluation can see the new value.
 */
using Game.Campaign;
using Game.Passes;
using Infrastructure.Logging;

namespace Game.Missions;

/// The part that counts actions and updates quests. Each action increases a counter once. An exception while counting doesn't affect the action itself.
public sealed partial class PlayerSideQuestManager
{
    /// The quest that was just unlocked. Its initial progress isn't announced.
    SideQuest? nextSideQuestToSkipNotifcation;

    public void NotifyCountMission(ICountMissionPayload payload)
    {
        if (LocalPlayer is not null) SafeInvoker.Run(() => OfferToAll(payload));
    }

    public void NotifyQueryMissions()
    {
        if (LocalPlayer is not null) SafeInvoker.Run(MeasureAll);
    }

    public void UpdateCurrentQueryMissionIfApplicable()
    {
        if (SideQuestData.ALL_PROGRESSION_TYPES.Any(type => GetActiveProgressionMission(type) is IQueryMission)) NotifyQueryMissions();
    }

    public void RefreshActiveSideQuestProgress()
    {
        // The lists are renewed first, so that the progress below belongs to current quests and
        // not to expired ones.
        RefreshQuestListIfNeeded();
        RefreshInProgressSideQuests(SideQuestType.DailyTemplate);
        RefreshInProgressSideQuests(SideQuestType.GuildActivity);
        RefreshSeasonalQuestsProgress();
    }

    public void RefreshSeasonalQuestsProgress()
    {
        RefreshInProgressSideQuests(SideQuestType.Seasonal);
        RefreshInProgressSideQuests(SideQuestType.SeasonalDaily);
    }

    void RefreshInProgressSideQuests(SideQuestType type)
    {
        // FindAll makes a copy, so completing a quest, which sorts the lists, can't disturb this
        // loop.
        foreach (var quest in quests[type].FindAll(quest => quest.status == QuestStatus.InProgress))
            RefreshSideQuest(quest, 0, null, shouldNotifyProgress: true);
    }

    void OfferToAll(ICountMissionPayload payload)
    {
        Offer(payload, SideQuestData.ALL_PASS_TYPES);
        foreach (var type in SideQuestData.ALL_PROGRESSION_TYPES)
            if (GetActiveSideQuest(type) is { status: QuestStatus.InProgress } quest) Offer(payload, quest);
        Offer(payload, SideQuestData.ALL_MINI_EVENT_TYPES);
    }

    void MeasureAll()
    {
        foreach (var type in SideQuestData.ALL_MINI_EVENT_TYPES)
        {
            var list = quests[type];
            // Indexed rather than foreach, since an update can change the list through its
            // listeners, and a List enumerator throws after a change.
            for (var i = 0; i < list.Count; i++)
                if (!list[i].progress.isLocked) UpdateQueryMission(list[i]);
        }
        foreach (var type in SideQuestData.ALL_PROGRESSION_TYPES)
            if (GetActiveSideQuest(type) is { } quest) UpdateQueryMission(quest);
    }

    void Offer(ICountMissionPayload payload, IReadOnlyList<SideQuestType> types)
    {
        foreach (var type in types)
        {
            var list = quests[type];
            if (list.Count == 0 || type.IsPassType() && !DoPassesCount(type)) continue;
            for (var i = 0; i < list.Count; i++) Offer(payload, list[i]);
        }
    }

    /// Lets a quest count an action, for its own list only.
    void Offer(ICountMissionPayload payload, SideQuest quest)
    {
        // A stored lock is checked again and updated on the spot, so the first action after the
        // requirement is met already counts.
        if (GetMissionBySideQuest(quest) is not ICountMission mission || quest.progress.isLocked && IsStillLocked(quest)) return;
        if (mission.Count(payload) is not 0 and var amount) Raise(quest, amount);
    }

    /// True if quests of this pass are counted. The battle pass must be unlocked for all of them.
    bool DoPassesCount(SideQuestType type) =>
        unlockConditionsManager.IsUnlocked(UnlockItemType.BattlePass)
            && (!type.IsDragonPassType() || unlockConditionsManager.IsUnlocked(UnlockItemType.Dragons));

    void Raise(SideQuest quest, int amount)
    {
        playerActionsCountManager.UpdateActionCount(quest.questID, amount, quest.subdivisionId, specificSideQuestType: quest.type);
        recentQuestsActivityLogger.LogActivity($"Updated delta counter for {quest.questID}-{quest.subdivisionId} with {amount}");
        RefreshSideQuest(quest, amount, quest.subdivisionId, shouldNotifyProgress: true);
    }

    /// Updates the progress of a quest that checks the current state. Does nothing if the result is 0.
    void UpdateQueryMission(SideQuest quest)
    {
        // A completed quest is measured further if it can carry surplus progress over. Others keep
        // the value they were completed with.
        if (GetMissionBySideQuest(quest) is not IQueryMission mission
            || quest.status != QuestStatus.InProgress && !quest.CanAccumulateOverflowProgress()) return;
        // Capped at the target: 12 measured for a target of 10 is stored as 10.
        if (Math.Min(mission.QueryCondition(), quest.targetValue) is not 0 and var measured) Set(quest, measured);
    }

    void Set(SideQuest quest, int count)
    {
        var before = GetMissionCurrentProgress(quest);
        if (count != before)
        {
            playerActionsCountManager.SetSingleCounterActionCount(quest.questID, count, quest.subdivisionId, quest.type);
            recentQuestsActivityLogger.LogActivity($"Updated absolute counter for {quest.questID}-{quest.subdivisionId} to {count}");
        }
        // Assigning workers is only announced when the quest is completed, not for each worker. Exploration quests are never announced, since their progress
        // is always visible.
        var isWorthTelling = count != before
            && (quest.questID != MissionType.QueryAssignPartyOfPowerToStructure || quest.type == SideQuestType.ExploreTemplate || count >= quest.targetValue);
        // Runs even if the count is unchanged, so a quest whose target was already met can still
        // complete. A fall from 5 to 3 is passed on as an increase of 0.
        RefreshSideQuest(quest, Math.Max(0, count - before), quest.subdivisionId, isWorthTelling);
    }

    /// Reports an action to all lists. In each, the first matching quest counts it.
    void Report(MissionType questId, int amount, string? subdivisionId = null)
    {
        if (LocalPlayer is not null && amount != 0) SafeInvoker.Run(() => TellAll(questId, amount, subdivisionId));
    }

    void TellAll(MissionType questId, int amount, string? subdivisionId)
    {
        // If a pass holds a generic mission for this action, the passes count it as a payload
        // here, and the loop below skips them so that it isn't counted twice.
        var isOffered = IsPassGenericActiveMission(questId, subdivisionId);
        if (isOffered) Offer(new CountGenericMissionPayload(questId, amount), SideQuestData.ALL_PASS_TYPES);

        // Progress is noted before the counter changes. The comparison afterwards shows which
        // quests the counter really belongs to.
        List<(SideQuest Quest, int Before)> hit = [];
        foreach (var (type, list) in quests)
        {
            if (type.IsPassType() && (isOffered || list.Count == 0 || !IsPassUnlocked(type))) continue;
            if (list.Find(quest => quest.questID == questId && IsConcerned(quest, subdivisionId)) is { } quest)
                hit.Add((quest, GetMissionCurrentProgress(quest)));
        }
        if (hit.Count == 0)
        {
            if (!isOffered) UpdateSeasonalMissionIfApplicable(questId, amount, subdivisionId);
            return;
        }
        playerActionsCountManager.UpdateActionCount(questId, amount, subdivisionId, isOffered ? SideQuestData.ALL_PASS_TYPES : null);
        recentQuestsActivityLogger.LogActivity($"Updated delta counter for {questId}-{subdivisionId} with {amount}");
        // A moved count means the quest shares the counter and just needs a refresh. An unmoved
        // one is raised separately if it belongs to a later goal. Otherwise the action doesn't
        // concern the quest.
        foreach (var (quest, before) in hit)
            if (GetMissionCurrentProgress(quest) != before) RefreshSideQuest(quest, amount, subdivisionId, shouldNotifyProgress: true);
            else if (CountsAlone(quest, subdivisionId)) Raise(quest, amount);
    }

    /// True for later goals of a quest. Each has its own counter, with a subdivision id that no action reports.
    static bool CountsAlone(SideQuest quest, string? subdivisionId) => quest.type.HasMilestones() && quest.level > 0
        && (quest.subdivisionId == Mission.GetSubdivisionIdFromGoalIndex(null, quest.level)
            || quest.subdivisionId == Mission.GetSubdivisionIdFromGoalIndex(subdivisionId, quest.level));

    /// <summary>
    /// Tells whether a quest may react. Passes compare the subdivision, where an empty one fits any
    /// quest, and tracks need the quest in progress. Other lists accept by mission type alone, and
    /// the comparison in TellAll later drops quests whose count didn't move.
    /// </summary>
    static bool IsConcerned(SideQuest quest, string? subdivisionId) =>
        quest.type.IsPassType() ? string.IsNullOrEmpty(subdivisionId) || subdivisionId == quest.subdivisionId
        : !quest.type.IsProgressionLikeType() || quest.status == QuestStatus.InProgress;

    /// True if a quest of a pass counts this action by its own mission, as it does with payloads.
    bool IsPassGenericActiveMission(MissionType questId, string? subdivisionId)
    {
        foreach (var type in SideQuestData.ALL_PASS_TYPES)
        {
            foreach (var quest in quests[type])
            {
                if (quest.questID == questId && IsPassUnlocked(type) && GetMissionBySideQuest(quest) is CountMissionGeneric mission
                    && Mission.AreSubdivisionIdsEqual(mission.SubdivisionId, subdivisionId)) return true;
            }
        }
        return false;
    }

    bool IsPassUnlocked(SideQuestType type) => unlockConditionsManager.IsUnlocked(type.ToPassType()?.ToUnlockItemType() ?? UnlockItemType.BattlePass);

    /// Counts an action for the quests of a season, which may accept one of several subdivisions.
    void UpdateSeasonalMissionIfApplicable(MissionType questId, int amount, string? subdivisionId)
    {
        foreach (var type in (ReadOnlySpan<SideQuestType>)[SideQuestType.Seasonal, SideQuestType.SeasonalDaily])
        {
            // A quest without a subdivision accepts any action. Contains compares text, so a quest
            // for "3,4" accepts "4". The amount is then booked under the quest's own subdivision,
            // not the reported one.
            if (quests[type].Find(quest => quest.questID == questId && (string.IsNullOrEmpty(quest.subdivisionId) || quest.subdivisionId == subdivisionId
                || !string.IsNullOrEmpty(subdivisionId) && quest.subdivisionId.Contains(subdivisionId))) is { } quest)
                playerActionsCountManager.UpdateActionCount(questId, amount, quest.subdivisionId, specificSideQuestType: type);
        }
    }

    /// <summary>
    /// Evaluates the condition again and applies the outcome. The count comes from the condition,
    /// while increasedBy is merely passed to listeners. A quest without a victory condition is left
    /// untouched.
    /// </summary>
    void RefreshSideQuest(SideQuest quest, int increasedBy, string? subdivisionId, bool shouldNotifyProgress, bool milestoneJustAdvanced = false)
    {
        if (LocalPlayer is not { } player || quest.data.victoryCondition is not { } condition) return;
        if (quest.type.HasMilestones()) quest.nextMilestoneCountsDifferently = GetMissionBySideQuest(quest)?.RequirementRotatesBetweenMilestones == true;
        var (didComplete, count, target) = conditions.DidCompleteCondition(condition, player, quest, quest.subdivisionId);
        quest.currProgress = count;
        // Lifetime quests take their count from the condition, so it is copied into their counter
        // to keep both equal.
        if (quest.type == SideQuestType.Lifetime)
            playerActionsCountManager.SetSingleCounterActionCount(quest.questID, count, specificSideQuestType: quest.type);
        if (quest.type.IsMiniEventType()) quest.progress.isLocked = IsStillLocked(quest);

        // Read before the status changes, so the update that completes a quest is announced as
        // progress too, after the completion.
        var isOpen = quest.status == QuestStatus.InProgress;
        if (isOpen && didComplete)
        {
            quest.status = QuestStatus.Completed;
            SortQuests();
            TellOfCompletion(quest, subdivisionId, increasedBy);
        }
        // A quest that was complete before this call reports progress just after a milestone
        // advance. A count of 0 is not reported.
        if (shouldNotifyProgress && count > 0 && (isOpen || milestoneJustAdvanced && quest.status == QuestStatus.Completed))
            TellOfProgress(quest, subdivisionId, increasedBy, count, target);
    }

    void TellOfCompletion(SideQuest quest, string? subdivisionId, int increasedBy)
        => SafeInvoker.Run(() => OnSideQuestComplete?.Invoke(quest, subdivisionId, increasedBy));

    void TellOfProgress(SideQuest quest, string? subdivisionId, int increasedBy, int count, int target) =>
        SafeInvoker.Run(() => OnSideQuestProgressed?.Invoke(quest, subdivisionId, increasedBy, count, target));

    /// <summary>
    /// Stores the result as well as returning it. A quest without an availability filter counts as
    /// unlocked.
    /// </summary>
    bool IsStillLocked(SideQuest quest)
        => quest.progress.isLocked = QuestAvailabilityFilter.IsFiltered(quest.data.questAvailability) && !availability.IsQuestEligible(quest.data);
}

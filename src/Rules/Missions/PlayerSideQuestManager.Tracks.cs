/*
 * Runs the progression tracks, whose quests are played in order through sections and, for
 * ProgressionTemplate, through batches of sections. RestartProgression resolves the sections, then
 * InitProgressionData builds the quests of the active one from config and saved progress and opens
 * the first unclaimed quest. OpenNextQuest moves on from there and starts the next section when
 * the current one runs out. The position is saved as indexes into config, so changed config is
 * reconciled before quests are built. sectionRewardCollectionState gets an entry when a section is
 * finished, which is true once no reward is left to collect.
 */
using Game.Missions.Templates;
using Game.Rewards;
using Infrastructure.Logging;

namespace Game.Missions;

/// The part for tracks. Only one quest of a section is unlocked at a time. After the last one, the next section begins.
public sealed partial class PlayerSideQuestManager
{
    readonly Dictionary<SideQuestType, IReadOnlyList<MissionConfigsDataObject>> sections = [];

    public Mission? GetActiveProgressionMission(SideQuestType type) => GetActiveSideQuest(type)?.mission;

    public MissionConfigsDataObject? GetActiveNoneCompletedProgressionMissionConfig(SideQuestType type) =>
        GetActiveSideQuest(type) is null ? null : GetActiveSection(type);

    public int GetActiveProgressionMissionAbsoluteIndex(SideQuestType type)
    {
        if (!type.IsProgressionLikeType() || LocalPlayer is null) return 0;
        var (record, all) = (GetProgressionData(type), GetProgressionMissionSections(type));
        // With sections of 3, 4 and 5 quests, quest 2 of section 1 is at 3 + 2 = 5. Past the last
        // section the total, 12, is returned.
        return record.activeSectionIndex < all.Count ? StartOf(record.activeSectionIndex, all) + record.activeQuestIndex : StartOf(all.Count, all);
    }

    public int GetProgressionSectionsCount(SideQuestType type) => type.IsProgressionLikeType() ? GetProgressionMissionSections(type).Count : 0;

    public ProgressionSectionModel? GetProgressionModelAt(int index, SideQuestType type)
    {
        if (!type.IsProgressionLikeType() || LocalPlayer is null || GetProgressionMissionSections(type) is not { } all || index < 0 || index >= all.Count)
            return null;
        var record = GetProgressionData(type);
        // The reward states have an entry per finished section, so their length tells whether this
        // one is finished and the value whether it is collected. A section without an entry counts
        // as neither.
        return new(
            reward: RewardOf(all[index]),
            claimedQuestsCount: record.sectionToQuestProgress.ElementAtOrDefault(index)?.Count(progress => progress.status == QuestStatus.Claimed) ?? 0,
            sectionQuestsCount: all[index].Missions.Count,
            isCollected: record.sectionRewardCollectionState.ElementAtOrDefault(index),
            didFinishAllQuestsInSection: index < record.sectionRewardCollectionState.Count,
            didFinishAllSections: DidFinishAllProgressionSections(type),
            totalQuestsCount: StartOf(all.Count, all));
    }

    public int CollectProgressionReward(int sectionIndex, PlayerReward reward, SideQuestType type)
    {
        if (LocalPlayer is not { } player) return sectionIndex;
        var collected = GetProgressionData(type).sectionRewardCollectionState;
        // A section that isn't in the list yet can be added just at its end. A higher index would
        // throw, so sections further ahead can't be collected.
        if (sectionIndex == collected.Count) collected.Add(true);
        else collected[sectionIndex] = true;
        // The section is marked above before this call, which saves, so that the reward and the
        // mark are stored together.
        player.CollectReward(reward, new("CollectProgressMissionsMilestone"), shouldSave: true);
        TellOfNewList();
        return sectionIndex;
    }

    public bool HasNextProgressionBatch(SideQuestType type) =>
        LocalPlayer is not null && type == SideQuestType.ProgressionTemplate
            && GetProgressionData(type).activeBatchIndex + 1 < missionConfigs.progressMissionBatches.Count;

    /// <summary>
    /// The button appears when the last section is finished, but works later: advancing also needs
    /// its reward collected and no finished section left with a reward to claim.
    /// </summary>
    public bool CanShowNextBatchButton(SideQuestType type) => HasNextProgressionBatch(type) && LastSection(type) is { didFinishAllQuestsInSection: true };
    public bool CanAdvanceToNextProgressionBatch(SideQuestType type) =>
        CanShowNextBatchButton(type) && IsFinalProgressionRewardCollected(type) && !CanCollectAnyProgressionCompletionReward(type);
    public bool IsFinalProgressionRewardCollected(SideQuestType type) => LastSection(type) is { isCollected: true };

    public string? GetActiveProgressionTitleTerm(SideQuestType type) =>
        LocalPlayer is not null && missionConfigs.GetProgressionBatches(type) is { Count: > 0 } batches
            ? batches[Math.Clamp(GetProgressionData(type).activeBatchIndex, 0, batches.Count - 1)].TopBarTitleTerm : null;

    public int SwitchToNextProgressionBatch(SideQuestType type)
    {
        var record = GetProgressionData(type);
        if (!CanAdvanceToNextProgressionBatch(type))
        {
            VududuzLogger.LogError($"SwitchToNextProgressionBatch ignored: cannot advance ({type}).");
            return record.activeBatchIndex;
        }
        // Raised before the restart, which picks the sections by this index.
        record.activeBatchIndex++;
        RestartProgression(type);
        return record.activeBatchIndex;
    }

    public void RestartProgression(SideQuestType type)
    {
        var record = GetProgressionData(type);
        (record.sectionToQuestProgress, record.sectionRewardCollectionState) = ([], []);
        (record.activeQuestIndex, record.activeSectionIndex, record.activeQuestSubdivisionId) = (0, 0, null);
        sections[type] = ResolveActiveProgressionSections(type);
        InitProgressionData(type);
        SortQuests();
        TellOfNewList();
    }

    /// The current quest of a track. Null if the track is completed.
    SideQuest? GetActiveSideQuest(SideQuestType type)
    {
        // The type is checked before anything else, because GetProgressionData throws for types
        // that aren't tracks and needs a player.
        if (!type.IsProgressionLikeType() || LocalPlayer is null || DidFinishAllProgressionSections(type)) return null;
        return quests[type].ElementAtOrDefault(GetProgressionData(type).activeQuestIndex) is { status: not QuestStatus.Claimed } quest ? quest : null;
    }

    PlayerProgressionQuestsData GetProgressionData(SideQuestType type) => type switch
    {
        SideQuestType.ProgressionTemplate => LocalPlayer!.data.progressionData,
        SideQuestType.ExploreTemplate => LocalPlayer!.data.exploreProgressionData,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "Unsupported progression quest type"),
    };

    /// The sections of the current chapter. After all chapters, those of the last one.
    IReadOnlyList<MissionConfigsDataObject> ResolveActiveProgressionSections(SideQuestType type)
    {
        // Tracks other than ProgressionTemplate don't use batches here. In-land sections are left
        // out until shouldRunExploreExperience is set, so the number of sections can differ
        // between calls.
        if (type != SideQuestType.ProgressionTemplate)
            return [.. missionConfigs.GetProgressionSections(type).Where(section => !section.IsInLand || LocalPlayer!.data.shouldRunExploreExperience)];
        var record = GetProgressionData(type);
        // A saved index beyond the batches is corrected in the record itself: 4 with 3 batches
        // becomes 2. The inner Max keeps the upper bound at 0 without batches, since Clamp throws
        // if it is below the lower one.
        record.activeBatchIndex = Math.Clamp(record.activeBatchIndex, 0, Math.Max(0, missionConfigs.progressMissionBatches.Count - 1));
        return missionConfigs.GetProgressionBatchSections(type, record.activeBatchIndex);
    }

    IReadOnlyList<MissionConfigsDataObject> GetProgressionMissionSections(SideQuestType type) => sections.GetValueOrDefault(type, []);
    MissionConfigsDataObject? GetActiveSection(SideQuestType type)
        => GetProgressionMissionSections(type).ElementAtOrDefault(GetProgressionData(type).activeSectionIndex);
    ProgressionSectionModel? LastSection(SideQuestType type) => GetProgressionModelAt(GetProgressionSectionsCount(type) - 1, type);

    static int StartOf(int section, IReadOnlyList<MissionConfigsDataObject> all) => all.Take(section).Sum(earlier => earlier.Missions.Count);
    static PlayerReward? RewardOf(MissionConfigsDataObject section) => section.CompleteAllMissionsConfig?.Rewards.FirstOrDefault();

    bool DidFinishAllProgressionSections(SideQuestType type)
    {
        var (record, count) = (GetProgressionData(type), GetProgressionMissionSections(type).Count);
        // Two states mean finished: the index has passed the end, or InitProgressionData has
        // pulled it back to the last section and the reward there is collected. In the first case
        // that reward may still be waiting.
        return record.activeSectionIndex >= count
            || record.activeSectionIndex == count - 1 && record.sectionRewardCollectionState.Count == count && record.sectionRewardCollectionState[^1];
    }

    /// True if the reward of a completed section can be claimed. This is possible until the end of the chapter.
    bool CanCollectAnyProgressionCompletionReward(SideQuestType type) => LocalPlayer is not null && type.IsProgressionLikeType()
        && GetProgressionData(type).sectionRewardCollectionState.Contains(false);

    /// Creates the quests of the current section, and unlocks the first one that isn't completed.
    void InitProgressionData(SideQuestType type)
    {
        // Cleared before the return below, so a track without sections keeps no old quests.
        quests[type].Clear();
        sortings++;
        var (record, all) = (GetProgressionData(type), GetProgressionMissionSections(type));
        while (record.sectionToQuestProgress.Count < all.Count) record.sectionToQuestProgress.Add([]);
        if (all.Count == 0) return;

        AdvanceToNewProgressionSectionIfNeeded(record, all);
        // After the last section the saved index equals the count. It is pulled back so that the
        // finished section is loaded. This has to follow the step above, which may move on to an
        // added section.
        record.activeSectionIndex = Math.Clamp(record.activeSectionIndex, 0, all.Count - 1);
        var definitions = all[record.activeSectionIndex].Missions;
        var progresses = record.sectionToQuestProgress[record.activeSectionIndex];
        // Done before the quests are created, as it replaces progress entries that they will hold.
        RealignProgressIfNeeded(record, progresses, definitions);

        ForgetMissions(type);
        var start = StartOf(record.activeSectionIndex, all);
        SideQuest? open = null;
        for (var i = 0; i < definitions.Count; i++)
        {
            if (i == progresses.Count) progresses.Add(Begin(definitions[i].missionType, QuestStatus.NotStarted));
            var (data, mission) = GetSideQuestDataAndMission(definitions[i], type, i);
            var quest = new SideQuest(data, progresses[i], start + i) { mission = mission };
            quests[type].Add(quest);
            // Once the open quest is found, later ones are reset to locked, whatever was saved. If
            // all are claimed, none is opened and the active index stays.
            if (open is not null) (quest.status, quest.progress.isLocked) = (QuestStatus.NotStarted, true);
            else if (quest.status != QuestStatus.Claimed) (open, record.activeQuestIndex) = (quest, i);
        }
        record.activeQuestSubdivisionId = definitions.ElementAtOrDefault(record.activeQuestIndex)?.subdivisionId;
        if (open is not null) Open(open);                         // last, since a listener may claim a quest that is already completed
    }

    /// Unlocks a quest. It is completed immediately if its target is already reached.
    void Open(SideQuest quest)
    {
        // A quest that was already in progress or completed keeps its status when the section is
        // built again.
        if (quest.status == QuestStatus.NotStarted)
        {
            (quest.status, quest.progress.isLocked) = (QuestStatus.InProgress, false);
            recentQuestsActivityLogger.LogActivity($"Setting {quest.type} mission {quest.questID}-{quest.subdivisionId} to InProgress");
        }
        nextSideQuestToSkipNotifcation = quest;
        UpdateQueryMission(quest);
        nextSideQuestToSkipNotifcation = null;
    }

    /// Continues with the next section if all previous ones were already completed before it was added.
    void AdvanceToNewProgressionSectionIfNeeded(PlayerProgressionQuestsData record, IReadOnlyList<MissionConfigsDataObject> all)
    {
        var last = record.sectionToQuestProgress.FindLastIndex(section => section.Count > 0);
        // Nothing to do if no section was begun, if the final one was, or if a section up to the
        // last begun one isn't fully claimed. With 3 sections, the first two claimed and the third
        // empty, last is 1 and section 2 becomes active.
        if (last < 0 || last >= all.Count - 1 || !record.sectionToQuestProgress.Take(last + 1).All(IsDone)) return;
        if (record.sectionRewardCollectionState.Count <= last) record.sectionRewardCollectionState.Add(RewardOf(all[last]) is null);
        (record.activeQuestSubdivisionId, record.activeQuestIndex, record.activeSectionIndex) = (null, 0, last + 1);

        static bool IsDone(List<SideQuestProgress> section) => section.Count > 0 && section.TrueForAll(progress => progress.status == QuestStatus.Claimed);
    }

    /// Moves the progress of the current quest if quests before it were added or removed.
    static void RealignProgressIfNeeded(PlayerProgressionQuestsData record, List<SideQuestProgress> progresses, IReadOnlyList<MissionDto> definitions)
    {
        if (string.IsNullOrEmpty(record.activeQuestSubdivisionId)) return;
        var index = definitions.ToList().FindIndex(definition => definition.subdivisionId == record.activeQuestSubdivisionId);
        if (index < 0)
        {
            VududuzLogger.LogReportedError(
                $"RealignProgress: subdivisionId {record.activeQuestSubdivisionId} not found in config, keeping current index {record.activeQuestIndex}");
            return;
        }
        if (index == record.activeQuestIndex) return;

        // If one quest was inserted in front, index 2 becomes 3: entries 0 to 2 are claimed, the
        // open entry moves to 3 with its progress, and later ones aren't started.
        var open = progresses.ElementAtOrDefault(record.activeQuestIndex) ?? Begin(definitions[index].missionType, QuestStatus.NotStarted);
        open.sideQuestId = definitions[index].missionType;
        progresses.Clear();
        progresses.AddRange(definitions
            .Select((definition, i) => i == index ? open : Begin(definition.missionType, i < index ? QuestStatus.Claimed : QuestStatus.NotStarted)));
        record.activeQuestIndex = index;
    }

    /// Unlocks the next quest after the current one was claimed.
    void OpenNextQuest(SideQuestType type)
    {
        var record = GetProgressionData(type);
        if (quests[type].ElementAtOrDefault(++record.activeQuestIndex) is { } next)
        {
            // Set before Open, since a listener may claim the quest at once and move the position
            // further.
            record.activeQuestSubdivisionId = GetActiveSection(type)?.Missions.ElementAtOrDefault(record.activeQuestIndex)?.subdivisionId;
            Open(next);
            return;
        }
        // Must come before the section index rises, as GetActiveSection depends on it.
        if (record.sectionRewardCollectionState.Count <= record.activeSectionIndex)
            record.sectionRewardCollectionState.Add(GetActiveSection(type) is { } section && RewardOf(section) is null);
        (record.activeQuestSubdivisionId, record.activeQuestIndex) = (null, 0);
        // After the last section the index equals the count and the quests aren't rebuilt, so the
        // claimed ones stay in the list.
        if (++record.activeSectionIndex < GetProgressionSectionsCount(type)) InitProgressionData(type);
    }

    void TellOfNewList() => SafeInvoker.Run(() => OnSideQuestListUpdated?.Invoke());
}

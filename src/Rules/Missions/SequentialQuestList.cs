using Game.Missions.Templates;
using Game.Rewards;
using Infrastructure.Logging;

namespace Game.Missions;

/// A progression track: quests in several sections, which are unlocked one after another. When all quests of a section are claimed, the next section begins.
public sealed class SequentialQuestList(SideQuestType type, QuestListDependencies services) : QuestList(type, services)
{
    IReadOnlyList<MissionConfigsDataObject> sections = [];

    public int SectionsCount => sections.Count;
    public MissionConfigsDataObject? ActiveSection => sections.ElementAtOrDefault(Progress.activeSectionIndex);

    /// The current quest of this track, whose quests are unlocked one after another. Null if the track is completed.
    public SideQuest? OpenQuest =>
        !DidFinishAllProgressionSections && Quests.ElementAtOrDefault(Progress.activeQuestIndex) is { status: not QuestStatus.Claimed } quest ? quest : null;

    /// The index of the current quest in this progression track, counted across all sections of the track.
    public int AbsoluteIndex => StartOf(Progress.activeSectionIndex) + (ActiveSection is null ? 0 : Progress.activeQuestIndex);

    /// The quest that is being unlocked at this moment, so that its initial progress isn't announced. Otherwise null.
    public SideQuest? JustOpened { get; private set; }

    public int ActiveBatch => Progress.activeBatchIndex;
    public bool HasNextBatch => Progress.activeBatchIndex + 1 < Batches.Count;
    public bool CanShowNextBatch => HasNextBatch && LastSection is { didFinishAllQuestsInSection: true };
    public bool IsFinalRewardCollected => LastSection is { isCollected: true };
    public string? TitleTerm => Batches.ElementAtOrDefault(Progress.activeBatchIndex)?.TopBarTitleTerm;

    /// True if the next chapter of quests can begin. All rewards of the current one must be claimed, since their records are deleted.
    public bool CanAdvance => CanShowNextBatch && IsFinalRewardCollected && !CanCollectAnyProgressionCompletionReward;

    public override bool HasCompleted => CanCollectAnyProgressionCompletionReward || base.HasCompleted;
    public override bool HasUnclaimedCompleteAll => false;
    public override IReadOnlyList<CompleteAllMissionsConfig> CompleteAllConfigs =>
        [.. sections.Select(section => section.CompleteAllMissionsConfig).OfType<CompleteAllMissionsConfig>()];

    PlayerProgressionQuestsData Progress => Type == SideQuestType.ProgressionTemplate ? Player.data.progressionData : Player.data.exploreProgressionData;

    /// True if the player can claim the reward for a completed section of this quest track. A chapter of the track has several sections, whose rewards can be
    /// claimed until the next chapter begins.
    bool CanCollectAnyProgressionCompletionReward => Progress.sectionRewardCollectionState.Contains(false);
    ProgressionSectionModel? LastSection => ModelAt(sections.Count - 1);
    IReadOnlyList<ProgressMissionsBatch> Batches => Services.Tables.GetProgressionBatches(Type);

    bool DidFinishAllProgressionSections => Progress.activeSectionIndex >= sections.Count
        || Progress.activeSectionIndex == sections.Count - 1 && Progress.sectionRewardCollectionState is [.., true] taken && taken.Count == sections.Count;

    public ProgressionSectionModel? ModelAt(int index) => sections.ElementAtOrDefault(index) is not { } section ? null : new(
        reward: RewardOf(section),
        claimedQuestsCount: Progress.sectionToQuestProgress.ElementAtOrDefault(index)?.Count(quest => quest.status == QuestStatus.Claimed) ?? 0,
        sectionQuestsCount: section.Missions.Count,
        isCollected: Progress.sectionRewardCollectionState.ElementAtOrDefault(index),
        didFinishAllQuestsInSection: index < Progress.sectionRewardCollectionState.Count,
        didFinishAllSections: DidFinishAllProgressionSections,
        totalQuestsCount: StartOf(sections.Count));

    /// Loads the sections of this quest track. The track called the Path is divided into chapters: only its current one is loaded, or the last one if all are
    /// completed. The errands have no chapters, so all their sections are loaded.
    public void Load()
    {
        Progress.activeBatchIndex = Math.Clamp(Progress.activeBatchIndex, 0, Math.Max(0, Batches.Count - 1));
        sections = Type == SideQuestType.ProgressionTemplate ? Services.Tables.GetProgressionBatchSections(Type, Progress.activeBatchIndex)
            : [.. Services.Tables.GetProgressionSections(Type).Where(section => !section.IsInLand || Player.data.shouldRunExploreExperience)];
        InitProgressionData();
    }

    public void BeginNextBatch()
    {
        Progress.activeBatchIndex++;
        Restart();
    }

    public void Restart()
    {
        (Progress.activeSectionIndex, Progress.activeQuestIndex, Progress.activeQuestSubdivisionId) = (0, 0, null);
        (Progress.sectionToQuestProgress, Progress.sectionRewardCollectionState) = ([], []);
        Load();
    }

    public void CollectReward(int sectionIndex, PlayerReward reward)
    {
        var collected = Progress.sectionRewardCollectionState;
        if (sectionIndex == collected.Count) collected.Add(true);
        else collected[sectionIndex] = true;
        Player.CollectReward(reward, new("CollectProgressMissionsMilestone"), shouldSave: true);
    }

    public override void Claim(SideQuest quest)
    {
        base.Claim(quest);
        OpenNextQuest();
    }

    /// Does nothing, since the quests of a track only count actions that are reported with an ICountMissionPayload.
    public override void Count(MissionType questId, int amount, string? subdivisionId) { }

    public override void Count(ICountMissionPayload payload)
    {
        if (OpenQuest is { status: QuestStatus.InProgress } quest) Count(quest, payload);
    }

    public override void UpdateStateQuests()
    {
        if (OpenQuest is { } quest) UpdateQueryMission(quest);
    }

    int StartOf(int section) => sections.Take(section).Sum(earlier => earlier.Missions.Count);
    static PlayerReward? RewardOf(MissionConfigsDataObject section) => section.CompleteAllMissionsConfig?.Rewards.FirstOrDefault();

    /// Creates the quests of the progression track's current section, and unlocks the first one whose reward isn't claimed.
    void InitProgressionData()
    {
        Show([]);
        while (Progress.sectionToQuestProgress.Count < sections.Count) Progress.sectionToQuestProgress.Add([]);
        if (sections.Count == 0) return;

        AdvanceToNewProgressionSectionIfNeeded();
        Progress.activeSectionIndex = Math.Clamp(Progress.activeSectionIndex, 0, sections.Count - 1);
        var (definitions, start) = (ActiveSection!.Missions, StartOf(Progress.activeSectionIndex));
        var saved = Progress.sectionToQuestProgress[Progress.activeSectionIndex];
        RealignProgressIfNeeded(saved, definitions);
        foreach (var definition in definitions.Skip(saved.Count)) saved.Add(Begin(definition.missionType, QuestStatus.NotStarted));
        Show(GetSideQuestDatas(definitions).Select((made, i) => new SideQuest(made.Data, saved[i], start + i) { mission = made.Mission }));

        var open = Quests.FindIndex(quest => quest.status != QuestStatus.Claimed);
        if (open >= 0) Progress.activeQuestIndex = open;
        Progress.activeQuestSubdivisionId = definitions.ElementAtOrDefault(Progress.activeQuestIndex)?.subdivisionId;
        if (open < 0) return;
        foreach (var later in Quests.Skip(open + 1)) (later.status, later.progress.isLocked) = (QuestStatus.NotStarted, true);
        Open(Quests[open]);                                       // last, since a listener may claim a quest that is already completed
    }

    /// Unlocks a quest. It is completed immediately if its target is already reached.
    void Open(SideQuest quest)
    {
        if (quest.status == QuestStatus.NotStarted)
        {
            (quest.status, quest.progress.isLocked) = (QuestStatus.InProgress, false);
            Services.Log.LogActivity($"Setting {Type} mission {quest.questID}-{quest.subdivisionId} to InProgress");
        }
        JustOpened = quest;
        UpdateQueryMission(quest);
        JustOpened = null;
    }

    /// Continues with the next section of a quest track if all previous sections were already completed before an update of the game added it.
    void AdvanceToNewProgressionSectionIfNeeded()
    {
        var last = Progress.sectionToQuestProgress.FindLastIndex(section => section.Count > 0);
        if (last < 0 || last >= sections.Count - 1 || !Progress.sectionToQuestProgress.Take(last + 1).All(IsDone)) return;
        if (Progress.sectionRewardCollectionState.Count <= last) Progress.sectionRewardCollectionState.Add(RewardOf(sections[last]) is null);
        (Progress.activeQuestSubdivisionId, Progress.activeQuestIndex, Progress.activeSectionIndex) = (null, 0, last + 1);

        static bool IsDone(List<SideQuestProgress> section) => section.Count > 0 && section.TrueForAll(quest => quest.status == QuestStatus.Claimed);
    }

    /// Moves the player's position on a quest track if an update has added or removed quests before the current one.
    void RealignProgressIfNeeded(List<SideQuestProgress> saved, IReadOnlyList<MissionDto> definitions)
    {
        if (string.IsNullOrEmpty(Progress.activeQuestSubdivisionId)) return;
        var index = definitions.ToList().FindIndex(definition => definition.subdivisionId == Progress.activeQuestSubdivisionId);
        if (index < 0)
        {
            VududuzLogger.LogReportedError(
                $"RealignProgress: subdivisionId {Progress.activeQuestSubdivisionId} not found in config, keeping current index {Progress.activeQuestIndex}");
            return;
        }
        if (index == Progress.activeQuestIndex) return;

        var open = saved.ElementAtOrDefault(Progress.activeQuestIndex) ?? Begin(definitions[index].missionType, QuestStatus.NotStarted);
        open.sideQuestId = definitions[index].missionType;
        saved.Clear();
        saved.AddRange(definitions
            .Select((definition, i) => i == index ? open : Begin(definition.missionType, i < index ? QuestStatus.Claimed : QuestStatus.NotStarted)));
        Progress.activeQuestIndex = index;
    }

    /// Unlocks the next quest of this list, whose quests follow one another, after the current one was claimed. After the last quest of a section, continues
    /// with the next section.
    void OpenNextQuest()
    {
        if (Quests.ElementAtOrDefault(++Progress.activeQuestIndex) is { } next)
        {
            Progress.activeQuestSubdivisionId = ActiveSection?.Missions.ElementAtOrDefault(Progress.activeQuestIndex)?.subdivisionId;
            Open(next);
            return;
        }
        if (Progress.sectionRewardCollectionState.Count <= Progress.activeSectionIndex)
            Progress.sectionRewardCollectionState.Add(ActiveSection is { } section && RewardOf(section) is null);
        (Progress.activeQuestSubdivisionId, Progress.activeQuestIndex) = (null, 0);
        if (++Progress.activeSectionIndex < sections.Count) InitProgressionData();
    }
}

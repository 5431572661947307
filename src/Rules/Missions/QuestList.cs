using Game.Missions.Templates;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Missions;

/// The services used by all lists of quests.
public sealed record QuestListDependencies(
    ILocalPlayerProvider Players, IPlayerActionsCountManager Counters, QuestManager Conditions, QuestAvailabilityFilter Availability,
    MissionConfigsContainer Tables, ITimeProvider Clock, IRecentQuestsActivityLogger Log, Container Container);

/// A list of quests, based on the saved data, with the missions that count their progress.
public abstract class QuestList(SideQuestType type, QuestListDependencies services)
{
    readonly List<Mission> missions = [];

    /// Increased whenever the list of quests or its order changes.
    int changes;

    /// Raised when a quest was completed, with the progress that the last action has added.
    public event Action<SideQuest, int>? OnComplete;

    /// Raised when a quest has made progress, with the increase, the count and the target.
    public event Action<SideQuest, int, int, int>? OnProgressed;

    /// The rewards for completing all quests of this list, for example all quests of the day.
    public virtual IReadOnlyList<CompleteAllMissionsConfig> CompleteAllConfigs =>
        Services.Tables.GetMissionsConfig(Type, 0)?.CompleteAllMissionsConfig is { } all ? [all] : [];

    public virtual bool HasUnclaimedCompleteAll => !Record.IsCompleteAllQuestsClaimed && AreAll(QuestStatus.Claimed);
    public virtual bool HasCompleted => Has(QuestStatus.Completed);

    protected SideQuestType Type { get; } = type;
    protected QuestListDependencies Services { get; } = services;
    protected List<SideQuest> Quests { get; } = [];
    protected IPlayer Player => Services.Players.LocalPlayer!;
    protected IPlayerPeriodicData Record => Player.data.GetSideQuestPeriodicData(Type);

    /// Updates the quests and returns them. Those that have reached their target are completed. Badges call this all the time, so it allocates nothing.
    public List<SideQuest> UpToDate()
    {
        for (var i = 0; i < Quests.Count; i++)
        {
            var before = changes;
            RefreshSideQuest(Quests[i], shouldNotify: false);
            if (changes != before) i = -1;                        // the order of the quests has changed, so start again with the first one
        }
        return Quests;
    }

    public bool Has(QuestStatus status)
    {
        foreach (var quest in UpToDate())
            if (quest.status == status) return true;
        return false;
    }

    public bool AreAll(QuestStatus status)
    {
        foreach (var quest in UpToDate())
            if (quest.status != status) return false;
        return true;
    }

    public int CountOf(SideQuest quest) => Services.Counters.GetActionCount(quest.questID, Type, quest.subdivisionId);

    /// Finds the mission of a quest. If several have the same type, uses the one with the same goals. A quest keeps its goals even if the definition has
    /// changed since.
    public Mission? MissionOf(SideQuest quest)
    {
        if (quest.mission is { } known) return known;
        var fitting = missions.FindAll(mission => mission.missionType == quest.questID
            && Mission.AreSubdivisionIdsEqual(mission.SubdivisionId, quest.subdivisionId));
        if (fitting.Count == 0)
            VududuzLogger.LogError($"Could not find mission for side quest {quest.questID}, type {Type} and subdivision id {quest.subdivisionId}");
        return quest.mission = quest.data.goals is not { } goals ? fitting.LastOrDefault()
            : fitting.Find(mission => mission.Goals.SequenceEqual(goals))
            ?? (fitting is [.., var last] ? MissionTypeRegistry.Create(Services.Container, last.dto with { goals = goals }, Type) : null);
    }

    public virtual void Claim(SideQuest quest) => quest.status = QuestStatus.Claimed;

    /// Removes the quests of a pass or a mini event from the list, but keeps their progress in the save.
    public void Unload() => Quests.Clear();

    /// Recalculates the progress of all quests that aren't completed yet, and raises OnProgressed or OnComplete for them.
    public void RefreshInProgressSideQuests()
    {
        foreach (var quest in Quests.FindAll(quest => quest.status == QuestStatus.InProgress)) RefreshSideQuest(quest);
    }

    /// Counts an action for the first quest of this type. If the action has a subdivision, such as a rank, the quest must require the same one.
    public virtual void Count(MissionType questId, int amount, string? subdivisionId)
    {
        if (Quests.Find(quest => quest.questID == questId && (string.IsNullOrEmpty(subdivisionId) || quest.subdivisionId == subdivisionId
            || quest.subdivisionId == Mission.GetSubdivisionIdFromGoalIndex(subdivisionId, quest.level))) is { } asking) IncreaseCount(asking, amount);
    }

    /// Counts an action for all quests whose mission accepts it.
    public virtual void Count(ICountMissionPayload payload) { }

    /// Updates the quests that check the current state of the game.
    public virtual void UpdateStateQuests() { }

    protected void Count(SideQuest quest, ICountMissionPayload payload)
    {
        if (MissionOf(quest) is ICountMission mission && mission.Count(payload) is not 0 and var amount) IncreaseCount(quest, amount);
    }

    /// Updates a quest that counts something in the current state of the game. Does nothing while that count is 0. A completed quest may already count for
    /// its next goal.
    protected void UpdateQueryMission(SideQuest quest)
    {
        if (MissionOf(quest) is not IQueryMission mission || quest.status != QuestStatus.InProgress && !quest.CanAccumulateOverflowProgress()) return;
        var (before, count) = (CountOf(quest), Math.Min(mission.QueryCondition(), quest.targetValue));
        if (count == 0) return;
        if (count != before)
        {
            Services.Counters.SetSingleCounterActionCount(quest.questID, count, quest.subdivisionId, Type);
            Services.Log.LogActivity($"Updated absolute counter for {quest.questID}-{quest.subdivisionId} to {count}");
        }
        // Assigning workers is announced only when the quest is completed, not for each worker. Errands show it in their progress bar.
        RefreshSideQuest(quest, Math.Max(0, count - before), shouldNotify: count != before
            && (quest.questID != MissionType.QueryAssignPartyOfPowerToStructure || Type == SideQuestType.ExploreTemplate || count >= quest.targetValue));
    }

    protected virtual void RefreshSideQuest(SideQuest quest, int increasedBy = 0, bool shouldNotify = true)
    {
        var (isDone, count, target) = Services.Conditions.DidCompleteCondition(quest.data.victoryCondition!, Player, quest, quest.subdivisionId);
        quest.currProgress = count;
        if (quest.status != QuestStatus.InProgress) return;
        if (isDone)
        {
            quest.status = QuestStatus.Completed;
            Show(Quests);
            OnComplete?.Invoke(quest, increasedBy);
        }
        if (shouldNotify && count > 0) OnProgressed?.Invoke(quest, increasedBy, count, target);
    }

    /// Creates the quests and their missions. Definitions for which none can be created are omitted.
    protected List<(SideQuestData Data, Mission Mission)> GetSideQuestDatas(IReadOnlyList<MissionDto> definitions)
    {
        missions.Clear();
        List<(SideQuestData, Mission)> made = [];
        foreach (var definition in definitions)
        {
            try { made.Add(GetSideQuestDataAndMission(definition)); }
            catch (Exception e)
            {
                VududuzLogger.LogReportedException(e, nameof(GetSideQuestDatas));
                VududuzLogger.LogReportedError($"Could not create side quest data for mission {definition.missionType} for type {Type}");
            }
        }
        return made;
    }

    /// Loads the saved quests with their progress. If some progress is missing because the save is damaged, those quests start again.
    protected void LoadCurrentQuests()
    {
        for (var i = Record.QuestsProgress.Count; i < Record.Quests.Count; i++) Record.QuestsProgress.Add(Begin(Record.Quests[i].questID));
        Show(Record.Quests.Zip(Record.QuestsProgress, (quest, progress) => new SideQuest(quest, progress)));
    }

    /// Replaces the quests. Daily, weekly and monthly ones are sorted: completed ones first, claimed ones last.
    protected void Show(IEnumerable<SideQuest> quests)
    {
        SideQuest[] shown = [.. SideQuestData.ALL_QUESTS_TYPES.Contains(Type)
            ? quests.OrderBy(quest => quest.status switch { QuestStatus.Completed => 0, QuestStatus.Claimed => 2, _ => 1 }) : quests];
        Quests.Clear();
        Quests.AddRange(shown);
        changes++;
    }

    protected static SideQuestProgress Begin(MissionType questId, QuestStatus status = QuestStatus.InProgress)
        => new() { sideQuestId = questId, status = status };

    void IncreaseCount(SideQuest quest, int amount)
    {
        Services.Counters.UpdateActionCount(quest.questID, amount, quest.subdivisionId, specificSideQuestType: Type);
        Services.Log.LogActivity($"Updated delta counter for {quest.questID}-{quest.subdivisionId} with {amount}");
        RefreshSideQuest(quest, amount);
    }

    (SideQuestData Data, Mission Mission) GetSideQuestDataAndMission(MissionDto definition)
    {
        var mission = MissionTypeRegistry.Create(Services.Container, definition, Type);
        missions.Add(mission);
        return (new()
        {
            questAvailability = definition.unlockCondition ?? new(),
            type = Type,
            questID = mission.missionType,
            goals = [.. mission.Goals],
            subdivisionId = mission.SubdivisionId,
            victoryCondition = new() { conditionType = VictoryConditionType.InternalQuestProgress },
            variable1Levels = [.. mission.Goals.Select(goal => goal.target)],
        }, mission);
    }
}

using Game.Missions.Templates;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Missions;

/// What every list of quests works with.
public sealed record QuestListDependencies(
    ILocalPlayerProvider Players, IPlayerActionsCountManager Counters, QuestManager Conditions, QuestAvailabilityFilter Availability,
    MissionConfigsContainer Tables, ITimeProvider Clock, IRecentQuestsActivityLogger Log, Container Container);

/// The live quests of one list, over their records in the save, and the missions that measure them.
public abstract class QuestList(SideQuestType type, QuestListDependencies services)
{
    readonly List<Mission> missions = [];

    /// Grows whenever quests come, go or change their places.
    int changes;

    /// The quest, and by how much its count has risen.
    public event Action<SideQuest, int>? OnComplete;

    /// The same, with the count and its target.
    public event Action<SideQuest, int, int, int>? OnProgressed;

    /// What all quests bring together.
    public virtual IReadOnlyList<CompleteAllMissionsConfig> CompleteAllConfigs =>
        Services.Tables.GetMissionsConfig(Type, 0)?.CompleteAllMissionsConfig is { } all ? [all] : [];

    public virtual bool HasUnclaimedCompleteAll => !Record.IsCompleteAllQuestsClaimed && AreAll(QuestStatus.Claimed);
    public virtual bool HasCompleted => Has(QuestStatus.Completed);

    protected SideQuestType Type { get; } = type;
    protected QuestListDependencies Services { get; } = services;
    protected List<SideQuest> Quests { get; } = [];
    protected IPlayer Player => Services.Players.LocalPlayer!;
    protected IPlayerPeriodicData Record => Player.data.GetSideQuestPeriodicData(Type);

    /// A quest whose target is met is done as soon as somebody looks. Badges and bars look all the time, so this leaves no garbage.
    public List<SideQuest> UpToDate()
    {
        for (var i = 0; i < Quests.Count; i++)
        {
            var before = changes;
            Refresh(Quests[i], shouldTell: false);
            if (changes != before) i = -1;                        // they have changed places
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

    /// Several missions of a type may serve the list: the one with the same goals. A quest that was drawn before its table changed keeps its goals.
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

    /// Takes the quests away. The save keeps how far they were.
    public void Unload() => Quests.Clear();

    /// Announces what open quests have counted since somebody looked.
    public void RefreshOpen()
    {
        foreach (var quest in Quests.FindAll(quest => quest.status == QuestStatus.InProgress)) Refresh(quest);
    }

    /// Counts a deed for the first quest of its type. If the deed has a subdivision, such as a rank, the quest must ask for this one.
    public virtual void Count(MissionType questId, int amount, string? subdivisionId)
    {
        if (Quests.Find(quest => quest.questID == questId && (string.IsNullOrEmpty(subdivisionId) || quest.subdivisionId == subdivisionId
            || quest.subdivisionId == Mission.GetSubdivisionIdFromGoalIndex(subdivisionId, quest.level))) is { } asking) Raise(asking, amount);
    }

    /// Offers a deed to the missions that add up deeds.
    public virtual void Count(ICountMissionPayload payload) { }

    /// Calls the missions that look how things stand.
    public virtual void Measure() { }

    protected void Count(SideQuest quest, ICountMissionPayload payload)
    {
        if (MissionOf(quest) is ICountMission mission && mission.Count(payload) is not 0 and var amount) Raise(quest, amount);
    }

    /// A finished quest may already count for its next goal. Nothing measured changes nothing.
    protected void Measure(SideQuest quest)
    {
        if (MissionOf(quest) is not IQueryMission mission || quest.status != QuestStatus.InProgress && !quest.CanAccumulateOverflowProgress()) return;
        var (before, count) = (CountOf(quest), Math.Min(mission.QueryCondition(), quest.targetValue));
        if (count == 0) return;
        if (count != before)
        {
            Services.Counters.SetSingleCounterActionCount(quest.questID, count, quest.subdivisionId, Type);
            Services.Log.LogActivity($"Updated absolute counter for {quest.questID}-{quest.subdivisionId} to {count}");
        }
        // Assigning workers shows a toast only when the quest is done, not for each worker. Errands have no toasts: their bar counts along.
        Refresh(quest, Math.Max(0, count - before), shouldTell: count != before
            && (quest.questID != MissionType.QueryAssignPartyOfPowerToStructure || Type == SideQuestType.ExploreTemplate || count >= quest.targetValue));
    }

    protected virtual void Refresh(SideQuest quest, int increasedBy = 0, bool shouldTell = true)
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
        if (shouldTell && count > 0) OnProgressed?.Invoke(quest, increasedBy, count, target);
    }

    /// A row of which nothing can be made is left out.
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

    /// Both lists of the record belong together; of a damaged one the missing progress begins anew.
    protected void LoadCurrentQuests()
    {
        for (var i = Record.QuestsProgress.Count; i < Record.Quests.Count; i++) Record.QuestsProgress.Add(Begin(Record.Quests[i].questID));
        Show(Record.Quests.Zip(Record.QuestsProgress, (quest, progress) => new SideQuest(quest, progress)));
    }

    /// The lists of a day, a week and a month begin with what is done, and end with what is claimed. All others keep their order.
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

    void Raise(SideQuest quest, int amount)
    {
        Services.Counters.UpdateActionCount(quest.questID, amount, quest.subdivisionId, specificSideQuestType: Type);
        Services.Log.LogActivity($"Updated delta counter for {quest.questID}-{quest.subdivisionId} with {amount}");
        Refresh(quest, amount);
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

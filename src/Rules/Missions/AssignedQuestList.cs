using Game.Missions.Templates;
using Game.Passes;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Missions;

/// The quest list of a mini event or of a pass, such as the Battle Pass. The event or pass provides the quests and decides when they begin. A quest can have
/// several goals in a row.
public sealed class AssignedQuestList(SideQuestType type, QuestListDependencies services) : QuestList(type, services)
{
    public void Reset()
    {
        Record.IsCompleteAllQuestsClaimed = false;
        Record.Quests.Clear();
        Record.QuestsProgress.Clear();
        Record.BattlePassSlotToConfig?.Clear();
        Services.Counters.ResetCounters(Type, null, resetAll: true);
    }

    public void Load(IReadOnlyList<BattlePassMissionSlot> slots, bool shouldReset, DateTime cycleEnd, int cycleNumber, int cycleLength)
    {
        if (shouldReset) Reset();
        var made = ChooseMissions(slots, cycleEnd, cycleNumber, cycleLength);
        if (made.Count == slots.Count) EnsureQuestsDataIntegrity(made);
        else VududuzLogger.LogReportedError($"Unexpected mismatch between missions and slots for side quest type {Type}, skipping rotation");
        LoadCurrentQuests();
        if (shouldReset || Quests.Find(quest => MissionOf(quest) is null) is not { } lost) return;
        BugsnagWrapper.Breadcrumb($"Found missing mission {lost.questID} for type {Type}.");
        Load(slots, shouldReset: true, cycleEnd, cycleNumber, cycleLength);
    }

    public void Load(IReadOnlyList<MissionDto> definitions)
    {
        EnsureQuestsDataIntegrity(GetSideQuestDatas(definitions));
        LoadCurrentQuests();
        UpToDate();
    }

    public override void Claim(SideQuest quest)
    {
        if (quest.level < quest.MaxLevel) AdvanceMilestone(quest);
        else base.Claim(quest);
    }

    public override void Count(ICountMissionPayload payload)
    {
        for (var i = 0; i < Quests.Count; i++)
            if (IsOpen(Quests[i])) Count(Quests[i], payload);
    }

    public override void UpdateStateQuests()
    {
        for (var i = 0; i < Quests.Count; i++)
            if (IsOpen(Quests[i])) UpdateQueryMission(Quests[i]);
    }

    protected override void RefreshSideQuest(SideQuest quest, int increasedBy = 0, bool shouldNotify = true)
    {
        quest.progress.isLocked = !IsOpen(quest);
        base.RefreshSideQuest(quest, increasedBy, shouldNotify);
    }

    bool IsOpen(SideQuest quest) => Services.Availability.IsQuestEligible(quest.data);

    /// Selects the mission for each slot in a pass's list of quests. It stays the same for a day, a week or the pass's whole season, depending on the list,
    /// and so does its requirement until the progress is reset.
    List<(SideQuestData Data, Mission Mission)> ChooseMissions(
        IReadOnlyList<BattlePassMissionSlot> slots, DateTime cycleEnd, int cycleNumber, int cycleLength)
    {
        var days = Type.IsPassDailyMission() ? 1 : Type.IsPassWeeklyMission() ? 7 : cycleLength;
        var period = DateTimeUtils.GetPeriodIndexRelativeToEndDate(Services.Clock, cycleEnd, cycleLength, days);
        var choices = Record.BattlePassSlotToConfig!;
        foreach (var (index, slot) in slots.Index())
        {
            var count = slot.missions.Missions.Count;
            if (!choices.TryGetValue(index, out var choice)) choices[index] = choice = new() { missionIndex = period % count };
            choice.missionIndex = Math.Min(choice.missionIndex, count - 1);       // the content may have offered more missions for this slot before
            if (choice.rotationOffset == BattlePassMissionSlotConfig.UNSET_ROTATION_OFFSET)
                choice.rotationOffset = (period + cycleNumber * cycleLength) / count;
        }
        var made = GetSideQuestDatas([.. slots.Select((slot, index) => slot.missions.Missions[choices[index].missionIndex])]);
        foreach (var (index, (_, mission)) in made.Index()) mission.RotationOffset = choices[index].rotationOffset;
        return made;
    }

    /// Adapts the saved progress, which is stored by index, to changed quests. New goals may already be reached.
    void EnsureQuestsDataIntegrity(List<(SideQuestData Data, Mission Mission)> made)
    {
        Record.Quests.Clear();
        Record.Quests.AddRange(made.Select(quest => quest.Data));
        if (Record.QuestsProgress.Count > made.Count) Record.QuestsProgress.RemoveRange(made.Count, Record.QuestsProgress.Count - made.Count);
        foreach (var ((data, mission), progress) in made.Zip(Record.QuestsProgress))
        {
            progress.level = Math.Clamp(progress.level, 0, Math.Max(0, mission.Goals.Count - 1));
            SetGoal(progress.level, data, mission);
            if (progress.status == QuestStatus.Claimed || mission.Goals.Count == 0) continue;
            progress.goal = mission.Goals[progress.level].target;
            if (Services.Counters.GetActionCount(mission.missionType, Type, mission.SubdivisionId) < progress.goal) continue;
            Services.Log.LogActivity($"{Type} mission {mission.missionType}-{mission.SubdivisionId} completed");
            progress.status = QuestStatus.Completed;
        }
    }

    /// Continues a quest with its next goal. The next goal has its own counter, which starts with the progress beyond the previous goal.
    void AdvanceMilestone(SideQuest quest)
    {
        var (mission, done, target, oldId) = (MissionOf(quest), CountOf(quest), quest.targetValue, quest.subdivisionId);
        Services.Log.LogActivity($"Updating battle pass mission {quest.questID}-{oldId} milestone from {quest.level} to {quest.level + 1}");
        quest.currProgress = 0;
        quest.AdvanceGoal();
        if (mission is null) return;

        SetGoal(quest.level, quest.data, mission);
        if (mission is IQueryMission)
        {
            UpdateQueryMission(quest);
            return;
        }
        var surplus = SideQuestMilestoneExtensions.CalculateMilestoneOverflowCarryOver(
            done, target, oldId, quest.subdivisionId, mission.RequirementRotatesBetweenMilestones);
        if (surplus > 0)
        {
            Services.Counters.UpdateActionCount(quest.questID, surplus, quest.subdivisionId, specificSideQuestType: Type);
            Services.Log.LogActivity(
                $"Carried over overflow {surplus} (count {done} - target {target}) from {quest.questID}-{oldId} to {quest.questID}-{quest.subdivisionId}");
        }
        RefreshSideQuest(quest);
    }

    static void SetGoal(int goalIndex, SideQuestData data, Mission mission)
    {
        mission.CurrentGoalIndex = goalIndex;
        data.subdivisionId = mission.SubdivisionId;
    }
}

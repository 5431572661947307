/*
 * Builds the quests of passes and mini events from missions that the caller supplies, and stores
 * them in the player's periodic record for their type. For a pass, InitBattlePassMissions lets
 * ChooseMissions pick one mission per slot, writes the result into the record and then rebuilds
 * the list in memory from it. A mini event skips the choice and takes its config as it is. Quests
 * and progress are parallel lists matched by index, so whatever changes one must adjust the other.
 * Unloading clears the list in memory, while CleanupExpiredBattleMissionData erases the saved
 * state.
 */
using Game.Missions.Templates;
using Game.Passes;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Missions;

/// The part for passes and mini events, which provide their own quests and decide when they begin.
public sealed partial class PlayerSideQuestManager
{
    public void InitBattlePassMissions(
        IReadOnlyList<BattlePassMissionSlot> slots, SideQuestType type, bool shouldReset, DateTime cycleEnd, int cycleNumber, int cycleLength)
    {
        if (LocalPlayer is not { } player) return;
        var record = player.data.GetSideQuestPeriodicData(type);
        Load(shouldReset);
        // A saved quest whose mission can't be found leads to a second load with a reset, which
        // discards the saved progress of the whole list, not just that of the lost quest.
        if (HasAnyMissingMission(type)) Load(shouldReset: true);

        void Load(bool shouldReset)
        {
            // The cleanup also forgets the slot choices, so it has to run before ChooseMissions.
            // Otherwise the old missions would be picked again.
            if (shouldReset) CleanupExpiredBattleMissionData(type, record);
            var made = ChooseMissions(slots, type, record, cycleEnd, cycleNumber, cycleLength);
            if (made.Count == slots.Count)
            {
                // Must precede the integrity check, which compares the counters with the new goals
                // and would complete fresh quests from old counts.
                if (shouldReset) playerActionsCountManager.ResetCounters(type, null, resetAll: true);
                EnsureQuestsDataIntegrity(record, made);
            }
            LoadCurrentQuests(type, record);
        }
    }

    public void UnloadBattlePassMissions(SideQuestType type) => quests[type].Clear();

    public void ResetMiniEventMissions(SideQuestType type)
    {
        if (LocalPlayer is not { } player) return;
        CleanupExpiredBattleMissionData(type, player.data.GetSideQuestPeriodicData(type));
        playerActionsCountManager.ResetCounters(type, null, resetAll: true);
    }

    public void InitMiniEventMissions(MissionConfigsDataObject config, SideQuestType type)
    {
        if (LocalPlayer is not { } player) return;
        var record = player.data.GetSideQuestPeriodicData(type);
        EnsureQuestsDataIntegrity(record, GetSideQuestDatas(config.Missions, type));
        LoadCurrentQuests(type, record);
        UpToDate(type);
    }

    public void UnloadMiniEventMissions(SideQuestType type) => quests[type].Clear();

    /// Selects the mission of each slot. It stays the same for a period, and so does its requirement until the progress is reset.
    List<(SideQuestData Data, Mission Mission)> ChooseMissions(
        IReadOnlyList<BattlePassMissionSlot> slots, SideQuestType type, IPlayerPeriodicData record, DateTime cycleEnd, int cycleNumber, int cycleLength)
    {
        // Length of a period in days: 1, 7 or the whole cycle. A choice made in one period is
        // reused until the record is cleaned up.
        var days = type.IsPassDailyMission() ? 1 : type.IsPassWeeklyMission() ? 7 : cycleLength;
        var period = DateTimeUtils.GetPeriodIndexRelativeToEndDate(timeProvider, cycleEnd, cycleLength, days);
        var choices = record.BattlePassSlotToConfig!;
        var made =
            GetSideQuestDatas([.. slots.Select((slot, place) => slot.missions.Missions[ChoiceOf(place, slot.missions.Missions.Count).missionIndex])], type);
        if (made.Count != slots.Count)
        {
            VududuzLogger.LogReportedError($"Unexpected mismatch between missions and slots for side quest type {type}, skipping rotation");
            return made;
        }
        foreach (var (place, (data, mission)) in made.Index())
        {
            var choice = choices[place];
            // Kept once set. With period 9, cycle 2 of 28 days and 5 missions, the offset is (9 +
            // 56) / 5 = 13.
            if (choice.rotationOffset == BattlePassMissionSlotConfig.UNSET_ROTATION_OFFSET)
                choice.rotationOffset = (period + cycleNumber * cycleLength) / slots[place].missions.Missions.Count;
            mission.RotationOffset = choice.rotationOffset;
        }
        return made;

        BattlePassMissionSlotConfig ChoiceOf(int place, int count)
        {
            // A slot without a saved choice starts from the period: 9 with 4 missions gives index
            // 1. The count must not be 0, as the modulo would throw.
            if (!choices.TryGetValue(place, out var choice)) choices[place] = choice = new() { missionIndex = period % count };
            choice.missionIndex = Math.Min(choice.missionIndex, count - 1);       // the number of missions may have been reduced
            return choice;
        }
    }

    /// Adapts the saved progress, which is stored by index, to changed quests. New goals may already be reached.
    void EnsureQuestsDataIntegrity(IPlayerPeriodicData record, List<(SideQuestData Data, Mission Mission)> made)
    {
        record.Quests.Clear();
        record.Quests.AddRange(made.Select(quest => quest.Data));
        // Extra progress is cut from the end and missing entries begin anew, so that both lists
        // have the same length before they are zipped.
        if (record.QuestsProgress.Count > made.Count) record.QuestsProgress.RemoveRange(made.Count, record.QuestsProgress.Count - made.Count);
        for (var i = record.QuestsProgress.Count; i < made.Count; i++) record.QuestsProgress.Add(Begin(made[i].Data.questID));

        foreach (var ((data, mission), progress) in made.Zip(record.QuestsProgress))
        {
            if (progress.status == QuestStatus.Claimed || mission.Goals.Count == 0) continue;
            // If goals were removed, the level falls back to the last one: level 4 with 3 goals
            // becomes 2.
            if (progress.level >= mission.Goals.Count)
            {
                progress.level = mission.Goals.Count - 1;
                SetMissionCurrentGoalIndexAndRotationOffset(data, progress, mission);
            }
            progress.goal = mission.Goals[progress.level].target;
            if (playerActionsCountManager.GetActionCount(mission.missionType, data.type, mission.SubdivisionId) < progress.goal) continue;
            recentQuestsActivityLogger.LogActivity($"{data.type} mission {mission.missionType}-{mission.SubdivisionId} completed");
            progress.status = QuestStatus.Completed;
        }
    }

    void CleanupExpiredBattleMissionData(SideQuestType type, IPlayerPeriodicData record)
    {
        record.IsCompleteAllQuestsClaimed = false;
        record.Quests.Clear();
        record.QuestsProgress.Clear();
        record.BattlePassSlotToConfig?.Clear();
    }

    bool HasAnyMissingMission(SideQuestType type)
    {
        if (quests[type].Find(quest => GetMissionBySideQuest(quest) is null) is not { } lost) return false;
        BugsnagWrapper.Breadcrumb($"Found missing mission {lost.questID} for type {type}.");
        return true;
    }
}

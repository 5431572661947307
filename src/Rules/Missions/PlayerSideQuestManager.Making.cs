using Game.Missions.Templates;
using Infrastructure.Logging;

namespace Game.Missions;

/// The part that creates quests and missions from their definitions.
public sealed partial class PlayerSideQuestManager
{
    readonly Dictionary<MissionType, List<Mission>> missionTypeToMission = [];

    /// Definitions for which no quest can be created are omitted.
    List<(SideQuestData Data, Mission Mission)> GetSideQuestDatas(IReadOnlyList<MissionDto> definitions, SideQuestType type)
    {
        ForgetMissions(type);
        List<(SideQuestData, Mission)> made = [];
        foreach (var (index, definition) in definitions.Index())
        {
            try { made.Add(GetSideQuestDataAndMission(definition, type, index)); }
            catch (Exception e)
            {
                VududuzLogger.LogReportedException(e, nameof(GetSideQuestDatas));
                VududuzLogger.LogReportedError($"Could not create side quest data for mission {definition.missionType} for type {type}");
            }
        }
        return made;
    }

    /// Creates a quest with its mission. Quests with several goals continue with their saved progress, which is stored in the order of the definitions.
    (SideQuestData Data, Mission Mission) GetSideQuestDataAndMission(MissionDto definition, SideQuestType type, int index)
    {
        var mission = MissionTypeRegistry.Create(services, definition, type);
        if (!missionTypeToMission.TryGetValue(definition.missionType, out var known)) missionTypeToMission[definition.missionType] = known = [];
        known.Add(mission);

        var data = new SideQuestData
        {
            questAvailability = definition.unlockCondition ?? new(),
            type = type,
            questID = mission.missionType,
            goals = [.. mission.Goals],
            subdivisionId = mission.SubdivisionId,
            victoryCondition = new() { conditionType = VictoryConditionType.InternalQuestProgress },
            variable1Levels = [.. mission.Goals.Select(goal => goal.target)],
        };
        if (type.HasMilestones() && LocalPlayer?.data.GetSideQuestPeriodicData(type).QuestsProgress.ElementAtOrDefault(index) is { } progress)
            SetMissionCurrentGoalIndexAndRotationOffset(data, progress, mission);
        return (data, mission);
    }

    static void SetMissionCurrentGoalIndexAndRotationOffset(SideQuestData data, SideQuestProgress progress, Mission mission)
    {
        mission.CurrentGoalIndex = progress.level;
        data.subdivisionId = mission.SubdivisionId;
    }

    /// Removes the missions of a list that is created again.
    void ForgetMissions(SideQuestType type)
    {
        foreach (var missions in missionTypeToMission.Values) missions.RemoveAll(mission => mission.SideQuestType == type);
    }
}

/*
 * Rates an object by the active explore mission, which is looked up again for each question, so
 * the answer follows the quest's progress.
 */
using Game.Missions;
using Game.Missions.Kinds;

namespace Game.Explore;

public enum ExploreQuestState { ActivePrimary = 0, Active = 1, Inactive = 2 }

/// Determines whether an object in a land is needed for the current quest. A completed quest needs none.
public sealed class QuestObjectStateProvider(IPlayerSideQuestManager quests)
{
    QueryMissionExploreGeneric? ActiveMission =>
        quests.GetActiveProgressionMission(SideQuestType.ExploreTemplate) is QueryMissionExploreGeneric mission
        && quests.GetMissionWithId(mission.missionType, SideQuestType.ExploreTemplate, mission.SubdivisionId) is { status: not QuestStatus.Completed }
        ? mission : null;

    /// <summary>
    /// The primary object is tested first, since the mission may contain it as well. If the order
    /// matters, the mission's other objects stay inactive until their turn.
    /// </summary>
    public ExploreQuestState StateOf(string objectId) => ActiveMission switch
    {
        { } exploreMission when exploreMission.GetPrimaryUniqueId() == objectId => ExploreQuestState.ActivePrimary,
        { ShouldBeDoneByOrder: false } exploreMission when exploreMission.IsContainingUniqueId(objectId) => ExploreQuestState.Active,
        _ => ExploreQuestState.Inactive,
    };
}

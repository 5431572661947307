using Game.Missions;
using Game.Missions.Templates;
using Game.Players;

namespace Game.Explore;

public sealed class ExploreZonesManager(IPlayerSideQuestManager quests, MissionConfigsContainer missions, ILocalPlayerProvider players) : IExploreZonesManager
{
    /// The land with the current quests. Null if all are completed and only their rewards are left to collect, since the player doesn't have to return to the
    /// land for the rewards.
    public ExploreZoneData? GetCurrentExploreZoneData()
    {
        if (players.LocalPlayer?.data is not { shouldRunExploreExperience: true, exploreProgressionData: { } track }) return null;
        var section = quests.GetActiveNoneCompletedProgressionMissionConfig(SideQuestType.ExploreTemplate);
        return section is null || track.sectionToQuestProgress[track.activeSectionIndex][^1].status == QuestStatus.Completed ? null : section.Zone;
    }

    public bool IsFirstZoneMissions(MissionConfigsDataObject? missionsConfig) =>
        missionsConfig?.Zone is not null && missionsConfig == missions.exploreMissionSections.First(section => section.Zone is not null);
}

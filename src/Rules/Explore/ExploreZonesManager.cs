using Game.Missions;
using Game.Missions.Templates;
using Game.Players;

namespace Game.Explore;

public sealed class ExploreZonesManager(IPlayerSideQuestManager quests, MissionConfigsContainer missions, ILocalPlayerProvider players) : IExploreZonesManager
{
    public ExploreZoneData? GetCurrentExploreZoneData()
    {
        if (players.LocalPlayer?.data is not { shouldRunExploreExperience: true, exploreProgressionData: { } track }) return null;
        var section = quests.GetActiveNoneCompletedProgressionMissionConfig(SideQuestType.ExploreTemplate);
        var isOnlyThanksLeft = section is not null && track.sectionToQuestProgress[track.activeSectionIndex][^1].status == QuestStatus.Completed;
        return isOnlyThanksLeft ? null : section?.Zone;
    }

    public bool IsFirstZoneMissions(MissionConfigsDataObject? missionsConfig) =>
        missionsConfig?.Zone is not null && missionsConfig == missions.exploreMissionSections.First(section => section.Zone is not null);
}

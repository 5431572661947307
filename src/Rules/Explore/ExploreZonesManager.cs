using Game.Campaign;
using Game.Missions;
using Game.Missions.Templates;
using Game.Players;

namespace Game.Explore;

public sealed class ExploreZonesManager(IPlayerSideQuestManager quests, MissionConfigsContainer missions, ILocalPlayerProvider players, ISagaProgressManager saga) : IExploreZonesManager
{
    const int FirstEpisode = 1;

    public ExploreZoneData? GetCurrentExploreZoneData()
    {
        if (players.LocalPlayer?.data is not { shouldRunExploreExperience: true, exploreProgressionData: { } track }) return null;
        var section = quests.GetActiveNoneCompletedProgressionMissionConfig(SideQuestType.ExploreTemplate);
        var isOnlyThanksLeft = section is not null && track.sectionToQuestProgress[track.activeSectionIndex][^1].status == QuestStatus.Completed;
        return section is null ? null : isOnlyThanksLeft || section.Zone is null ? LandAheadOf(section) : section.Zone;
    }

    /// Newcomers walk wherever they can, also when they go on to fight before all is done at home: there the next land is open as soon as its first stage is.
    ExploreZoneData? LandAheadOf(MissionConfigsDataObject section) =>
        missions.exploreMissionSections.SkipWhile(one => one != section).Skip(1).Select(later => later.Zone).FirstOrDefault(zone => zone is not null) is { relatedCampaignEpisode: FirstEpisode } zone
        && zone.Objects.Values.Any(one => one.stageId is { } stage && saga.GetOrCreateStageProgress(stage, SagaDifficulty.Normal) is { Unlocked: true, DidComplete: false }) ? zone : null;

    public bool IsFirstZoneMissions(MissionConfigsDataObject? missionsConfig) =>
        missionsConfig?.Zone is not null && missionsConfig == missions.exploreMissionSections.First(section => section.Zone is not null);
}

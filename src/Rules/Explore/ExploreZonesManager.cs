using Game.Campaign;
using Game.Missions;
using Game.Missions.Templates;
using Game.Players;

namespace Game.Explore;

public sealed class ExploreZonesManager(
    IPlayerSideQuestManager quests, MissionConfigsContainer missions, ILocalPlayerProvider players, ISagaProgressManager saga) : IExploreZonesManager
{
    const int FirstEpisode = 1;

    public ExploreZoneData? GetCurrentExploreZoneData()
    {
        if (players.LocalPlayer?.data is not { shouldRunExploreExperience: true, exploreProgressionData: { } track }) return null;
        if (quests.GetActiveNoneCompletedProgressionMissionConfig(SideQuestType.ExploreTemplate) is not { } section) return null;
        var isOnlyThanksLeft = track.sectionToQuestProgress[track.activeSectionIndex][^1].status == QuestStatus.Completed;
        return section.Zone is null || isOnlyThanksLeft ? LandAheadOf(section) : section.Zone;
    }

    public bool IsFirstZoneMissions(MissionConfigsDataObject? missionsConfig) =>
        missionsConfig?.Zone is not null && missionsConfig == missions.exploreMissionSections.First(section => section.Zone is not null);

    /// Newcomers walk wherever they can, also when they go on to fight before all is done at home: there the next land is open as soon as its first stage is.
    ExploreZoneData? LandAheadOf(MissionConfigsDataObject section)
    {
        var next = missions.exploreMissionSections.SkipWhile(one => one != section).Skip(1).Select(later => later.Zone).FirstOrDefault(zone => zone is not null);
        return next is { relatedCampaignEpisode: FirstEpisode } && next.Objects.Values.Any(one => one.stageId is { } stage && IsNext(stage)) ? next : null;
    }

    bool IsNext(string stageId) => saga.GetOrCreateStageProgress(stageId, SagaDifficulty.Normal) is { Unlocked: true, DidComplete: false };
}

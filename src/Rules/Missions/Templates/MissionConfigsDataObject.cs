using Game.Explore;
using Game.Rewards;

namespace Game.Missions.Templates;

/// The missions of one list, and what all of them together bring.
public sealed class MissionConfigsDataObject
{
    public IReadOnlyList<MissionDto> Missions { get; init; } = [];
    public SideQuestType MissionType { get; init; }
    public CompleteAllMissionsConfig? CompleteAllMissionsConfig { get; init; }

    /// The land in which the player walks during this section.
    public ExploreZoneData? Zone { get; init; }

    /// The missions are done within that land, so players who don't explore never get to see them.
    public bool IsInLand => Zone is not null && Missions.Any(mission => mission.uniqueIds.Count > 0);
}

public sealed class CompleteAllMissionsConfig
{
    public string Description { get; init; } = "";
    public IReadOnlyList<PlayerReward> Rewards { get; init; } = [];
}

public sealed class ProgressMissionsBatch
{
    public IReadOnlyList<MissionConfigsDataObject> Sections { get; init; } = [];
    public string TopBarTitleTerm { get; init; } = "";
}

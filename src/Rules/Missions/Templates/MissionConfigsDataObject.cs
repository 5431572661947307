using Game.Explore;
using Game.Rewards;

namespace Game.Missions.Templates;

/// The missions of a quest list, or of one of its sections, with the reward for completing all of them.
public sealed class MissionConfigsDataObject
{
    public IReadOnlyList<MissionDto> Missions { get; init; } = [];
    public SideQuestType MissionType { get; init; }
    public CompleteAllMissionsConfig? CompleteAllMissionsConfig { get; init; }

    /// The land that the party explores for the quests of this section. Null if they don't belong to a land.
    public ExploreZoneData? Zone { get; init; }

    /// True if the quests of this section take place in a land that the player explores on foot. Such sections are skipped for players who don't take part in
    /// the exploration.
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

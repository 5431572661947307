using Game.Missions.Templates;

namespace Game.Missions;

/// Counts the progress of a quest whose type has no special rules.
public sealed class CountMissionGeneric(MissionDto definition) : Mission(definition), ICountMission
{
    public int Count(ICountMissionPayload payload)
        => payload is CountGenericMissionPayload generic && generic.MissionType == missionType ? generic.AddToProgress : 0;
}

using Game.Missions.Templates;

namespace Game.Missions;

/// For all types of missions without a rule of their own.
public sealed class CountMissionGeneric(MissionDto definition) : Mission(definition), ICountMission
{
    public int Count(ICountMissionPayload payload)
        => payload is CountGenericMissionPayload generic && generic.MissionType == missionType ? generic.AddToProgress : 0;
}

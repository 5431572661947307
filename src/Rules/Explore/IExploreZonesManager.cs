using Game.Missions.Templates;

namespace Game.Explore;

public interface IExploreZonesManager
{
    /// The land with the current quests. Null if the player didn't start in a land or has completed all quests.
    ExploreZoneData? GetCurrentExploreZoneData();

    /// True if these are the quests of the first land.
    bool IsFirstZoneMissions(MissionConfigsDataObject? missionsConfig);
}

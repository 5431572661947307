using Game.Missions.Templates;

namespace Game.Explore;

public interface IExploreZonesManager
{
    /// The land that the player must explore for his current quests. Null if he didn't start the game in a land, or has completed its quests.
    ExploreZoneData? GetCurrentExploreZoneData();

    /// True if these are the quests of the first land that the player explores.
    bool IsFirstZoneMissions(MissionConfigsDataObject? missionsConfig);
}

using Game.Missions.Templates;

namespace Game.Explore;

public interface IExploreZonesManager
{
    /// The land that the player must explore for his current quests. Null if his game began in the kingdom instead of a land, or if he has completed the
    /// quests.
    ExploreZoneData? GetCurrentExploreZoneData();

    /// True if these are the quests of the first land that the player explores.
    bool IsFirstZoneMissions(MissionConfigsDataObject? missionsConfig);
}

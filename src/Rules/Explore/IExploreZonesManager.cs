using Game.Missions.Templates;

namespace Game.Explore;

public interface IExploreZonesManager
{
    /// The land of the open errands. Null for a player who has begun at home, or has done all of them.
    ExploreZoneData? GetCurrentExploreZoneData();

    /// True if these are the errands of the first land.
    bool IsFirstZoneMissions(MissionConfigsDataObject? missionsConfig);
}

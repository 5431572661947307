using Game.Missions.Templates;

namespace Game.Explore;

public interface IExploreZonesManager
{
    /// Where the open errands lead; none for who has begun at home, or has nothing left to do there.
    ExploreZoneData? GetCurrentExploreZoneData();

    /// The section is that of the first land.
    bool IsFirstZoneMissions(MissionConfigsDataObject? missionsConfig);
}

/*
 * Describes the kingdom building of a mission as data instead of navigating there. Missions about
 * a given building use their own StructureInstance and carry no data, while training, forging and
 * hatching take the building from the kingdom's configuration and pass the mission's level as
 * data. A null mission or a null StructureInstance gives null.
 */
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Missions.Kinds;

namespace Game.Missions.Going;

static class KingdomPlaces
{
    /// The building where a mission is done, and what a hand shows there. None for missions of other kinds.
    public static (EmpireStructureInstance Place, StructureGuidanceType Guidance, object? Data)? PlaceInKingdom(this Mission? mission, IEmpireConfigProvider kingdom) => mission switch
    {
        QueryMissionAssignPartyOfPowerInStructure { StructureInstance: { } place } => (place, StructureGuidanceType.None, null),
        StructureQuery { StructureInstance: { } place } => (place, StructureGuidanceType.Upgrade, null),
        CountMissionTrainHeroInRecruitCenterLevel { Level: var level } => (kingdom.RecruitmentCenterInstance, StructureGuidanceType.Train, level),
        CountMissionCraftGearInForgeLevel { Level: var level } => (kingdom.ForgeInstance, StructureGuidanceType.Forge, level),
        CountMissionHatchDragonInDragonPitLevel { Level: var level } => (kingdom.DragonPitInstance, StructureGuidanceType.Hatch, level),
        _ => null,
    };
}

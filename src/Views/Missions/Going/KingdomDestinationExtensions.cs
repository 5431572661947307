using Game.Empire;
using Game.Empire.Catalogue;
using Game.Missions.Kinds;
using Game.QuickGo;

namespace Game.Missions.Going;

static class KingdomDestinationExtensions
{
    /// The way to the building where a mission can be done. Null for other missions.
    public static Action? ToKingdom(this DestinationNavigator to, Mission? mission, IEmpireConfigProvider kingdom) => mission switch
    {
        QueryMissionAssignPartyOfPowerInStructure { StructureInstance: { } place } => to.Workers(place),
        StructureQueryMission { StructureInstance: { } place } => to.Structure(place, StructureGuidanceType.Upgrade),
        CountMissionTrainHeroInRecruitCenterLevel { Level: var level } => to.Structure(kingdom.RecruitmentCenterInstance, StructureGuidanceType.Train, level),
        CountMissionCraftGearInForgeLevel { Level: var level } => to.Structure(kingdom.ForgeInstance, StructureGuidanceType.Forge, level),
        CountMissionHatchDragonInDragonPitLevel { Level: var level } => to.Structure(kingdom.DragonPitInstance, StructureGuidanceType.Hatch, level),
        _ => null,
    };
}

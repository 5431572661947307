/*
 * Turns a mission that belongs to a kingdom building into an action that navigates there. The
 * patterns are tried from top to bottom, and a building mission without a StructureInstance
 * matches neither of the first two. Callers rely on null: QuestNavigator then goes on to its own
 * switch, and MissionGoOptionsProvider returns an empty list.
 */
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Missions.Kinds;
using Game.QuickGo;

namespace Game.Missions.Going;

static class KingdomDestinationExtensions
{
    /// The way to the building where a mission can be done. Null for other missions.
    public static Action? ToKingdom(this DestinationNavigator to, Mission? mission, IEmpireConfigProvider empireConfig) => mission switch
    {
        QueryMissionAssignPartyOfPowerInStructure { StructureInstance: { } structureInstance } => to.Workers(structureInstance),
        StructureQueryMission { StructureInstance: { } structureInstance } => to.Structure(structureInstance, StructureGuidanceType.Upgrade),
        CountMissionTrainHeroInRecruitCenterLevel { Level: var level }
            => to.Structure(empireConfig.RecruitmentCenterInstance, StructureGuidanceType.Train, level),
        CountMissionCraftGearInForgeLevel { Level: var level } => to.Structure(empireConfig.ForgeInstance, StructureGuidanceType.Forge, level),
        CountMissionHatchDragonInDragonPitLevel { Level: var level } => to.Structure(empireConfig.DragonPitInstance, StructureGuidanceType.Hatch, level),
        _ => null,
    };
}

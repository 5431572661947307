using Game.Characters;

namespace Game.Empire.Catalogue;

/// The configuration of the kingdom: zones, building sites, and what each level costs and gives.
public interface IEmpireConfigProvider
{
    IReadOnlyList<EmpireZoneInstance> AllZoneInstances { get; }

    /// All building sites of the kingdom, ordered by the zone of the kingdom's map to which they belong.
    IReadOnlyList<EmpireStructureInstance> AllStructureInstances { get; }

    EmpireStructureInstance CastleInstance => GetStructureInstances(EmpireStructureType.Castle)[0];
    EmpireStructureInstance RecruitmentCenterInstance => GetStructureInstances(EmpireStructureType.RecruitmentCenter)[0];
    EmpireStructureInstance ForgeInstance => GetStructureInstances(EmpireStructureType.Forge)[0];
    EmpireStructureInstance DragonPitInstance => GetStructureInstances(EmpireStructureType.DragonPit)[0];
    EmpireStructureInstance GuildHallInstance => GetStructureInstances(EmpireStructureType.GuildHall)[0];

    int MaxOfflineProductionSeconds { get; }
    int OfflineProductionPopupThresholdSeconds { get; }
    int BuilderForHireDiamondCost { get; }
    int BuilderForHireDurationMinutes { get; }
    float SpeedupOverspendThresholdRatio { get; }

    EmpireStructureDefinition GetDefinition(EmpireStructureType type);
    EmpireZoneInstance? GetZoneInstance(string zoneId);
    EmpireZoneInstance? GetContainingZoneInstance(EmpireStructureInstance instance);
    EmpireStructureInstance? GetStructureInstance(string structureId);
    IReadOnlyList<EmpireStructureInstance> GetStructureInstances(EmpireStructureType type, CharacterClasses? structureClass = null);

    /// The castle level from which the building can be built.
    int GetLevelRequiredToUnlockStructure(EmpireStructureInstance instance);

    /// The castle level that unlocks this zone of the kingdom, an area with building sites. 0 if it is always unlocked.
    int GetLevelRequiredToUnlockZone(EmpireZoneInstance zone);
}

using Game.Characters;

namespace Game.Empire.Catalogue;

/// What can be built where, and what each level costs and gives.
public interface IEmpireConfigProvider
{
    IReadOnlyList<EmpireZoneInstance> AllZoneInstances { get; }

    /// Zone by zone.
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

    /// The level of the castle from which it can be built.
    int GetLevelRequiredToUnlockStructure(EmpireStructureInstance instance);

    /// 0 for a zone that is open from the start.
    int GetLevelRequiredToUnlockZone(EmpireZoneInstance zone);
}

/*
 * Turns the kingdom's configuration into linked definitions, zones and building sites, and answers
 * lookups on them. The constructor's order matters: definitions come first, then the zones with
 * sites that point to them, and finally the levels, which reach the sites through the definitions
 * they share. CreateZone also records each site's zone and opening level in places.
 */
using Game.Characters;

namespace Game.Empire.Catalogue;

public sealed class EmpireConfigHolder : IEmpireConfigProvider
{
    readonly KingdomConfig config;
    readonly Dictionary<EmpireStructureType, EmpireStructureDefinition> definitions;
    readonly Dictionary<EmpireStructureType, EmpireStructureInstance[]> instances;
    readonly Dictionary<EmpireStructureInstance, (EmpireZoneInstance Zone, int OpensAt)> places = [];

    public EmpireConfigHolder(KingdomConfig config)
    {
        this.config = config;
        var types = Enum.GetValues<EmpireStructureType>();
        // Every type gets a definition, and one without a ladder keeps an empty list of levels.
        definitions = types.ToDictionary(type => type, type => new EmpireStructureDefinition(type)
        {
            ProductionCycleSeconds = EmpireStructureTypeExtensions.PRODUCTION_STRUCTURES.Contains(type) ? config.Production.CycleSeconds : 0,
        });
        // The zones are created once and stored. Sites are compared by reference, so creating them
        // again would give objects that places doesn't find.
        AllZoneInstances = [.. config.Zones.Select(zone => CreateZone(zone.Key, zone.Value))];
        AllStructureInstances = [.. AllZoneInstances.SelectMany(zone => zone.Structures)];
        // A type without sites gets an empty array, so looking it up doesn't throw.
        instances = types.ToDictionary(type => type, type => AllStructureInstances.Where(instance => instance.Type == type).ToArray());

        // The castle's levels refer to buildings and zones, so the levels are generated last.
        var levelGenerator = new StructureLevelGenerator(config, this);
        foreach (var type in config.Ladders.Keys) definitions[type].LevelConfigurations = levelGenerator.Generate(type);
    }

    public IReadOnlyList<EmpireZoneInstance> AllZoneInstances { get; }
    public IReadOnlyList<EmpireStructureInstance> AllStructureInstances { get; }

    public int MaxOfflineProductionSeconds => config.MaxOfflineProductionSeconds;
    public int OfflineProductionPopupThresholdSeconds => config.OfflineProductionPopupThresholdSeconds;
    public int BuilderForHireDiamondCost => config.BuilderForHireDiamondCost;
    public int BuilderForHireDurationMinutes => config.BuilderForHireDurationMinutes;
    public float SpeedupOverspendThresholdRatio => config.SpeedupOverspendThresholdRatio;

    public EmpireStructureDefinition GetDefinition(EmpireStructureType type) => definitions[type];
    public EmpireZoneInstance? GetZoneInstance(string zoneId) => AllZoneInstances.FirstOrDefault(zone => zone.ZoneId == zoneId);
    /// <summary>
    /// An unknown site gives the default pair and so null, whereas
    /// GetLevelRequiredToUnlockStructure throws for it.
    /// </summary>
    public EmpireZoneInstance? GetContainingZoneInstance(EmpireStructureInstance instance) => places.GetValueOrDefault(instance).Zone;
    public EmpireStructureInstance? GetStructureInstance(string structureId)
        => AllStructureInstances.FirstOrDefault(instance => instance.StructureId == structureId);

    /// <summary>
    /// With a class given, sites that are open to all classes are left out, since their class is
    /// null.
    /// </summary>
    public IReadOnlyList<EmpireStructureInstance> GetStructureInstances(EmpireStructureType type, CharacterClasses? structureClass = null) =>
        structureClass is { } id ? OfClass(instances[type], id) : instances[type];

    public int GetLevelRequiredToUnlockStructure(EmpireStructureInstance instance) => places[instance].OpensAt;
    public int GetLevelRequiredToUnlockZone(EmpireZoneInstance zone) => config.Zones[zone.ZoneId].OpensAt ?? 0;

    static EmpireStructureInstance[] OfClass(EmpireStructureInstance[] all, CharacterClasses id) => [.. all.Where(instance => instance.StructureClass == id)];

    EmpireZoneInstance CreateZone(string id, KingdomConfig.Zone planned)
    {
        var zone = new EmpireZoneInstance(id,
            [.. planned.Slots.Select(slot => new EmpireStructureInstance(slot.Key, definitions[slot.Value.Type], slot.Value.Class))]);
        // The site's own level wins over its zone's, and 1 applies if both are missing. In a zone
        // that opens at 5, a site with 7 opens at 7 and one without a level at 5.
        foreach (var instance in zone.Structures) places[instance] = (zone, planned.Slots[instance.StructureId].OpensAt ?? planned.OpensAt ?? 1);
        return zone;
    }
}

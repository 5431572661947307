/*
 * Stores one record per building in a dictionary for its type, keyed by the building's id, next to
 * the data of builders, tower attacks and offline production. Records maps a type to its
 * dictionary, and Find, Create and IsStructureAtOrAboveLevel build on it, while the castle queries
 * read their dictionary directly. Producing buildings have a record class of their own, so the
 * common code uses the untyped IDictionary and casts the values. GetOrCreate adds missing records,
 * the other queries don't.
 */
using System.Collections;
using Game.Empire.Raids;
using MemoryPack;

namespace Game.Empire;

/// The saved state of buildings, builders and raids.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EmpireSaveData
{
    /// <summary>
    /// As with the other dictionaries, a null left by loading is replaced by an empty dictionary on
    /// the first read, so callers need no check.
    /// </summary>
    [MemoryPackOrder(0)] public Dictionary<string, EmpireStructureSaveDataBase> castles { get => field ??= []; set; }
    [MemoryPackOrder(1)] public Dictionary<string, EmpireStructureSaveDataBase> houses { get => field ??= []; set; }
    [MemoryPackOrder(2)] public Dictionary<string, EmpireStructureSaveDataBase> libraries { get => field ??= []; set; }
    [MemoryPackOrder(3)] public Dictionary<string, EmpireProducingStructureSaveData> oreFactories { get => field ??= []; set; }
    [MemoryPackOrder(4)] public Dictionary<string, EmpireProducingStructureSaveData> woodMills { get => field ??= []; set; }
    [MemoryPackOrder(5)] public Dictionary<string, EmpireProducingStructureSaveData> goldmines { get => field ??= []; set; }
    [MemoryPackOrder(6)] public Dictionary<string, EmpireStructureSaveDataBase> defenseTowers { get => field ??= []; set; }
    [MemoryPackOrder(7)] public Dictionary<string, EmpireStructureSaveDataBase> gearForges { get => field ??= []; set; }
    [MemoryPackOrder(8)] public Dictionary<string, EmpireStructureSaveDataBase> recruitmentCenters { get => field ??= []; set; }
    [MemoryPackOrder(9)] public Dictionary<string, EmpireStructureSaveDataBase> dragonPits { get => field ??= []; set; }
    [MemoryPackOrder(10)] public OfflineProductionCalculationResult? offlineProductionSummary;
    [MemoryPackOrder(11)] public EmpireBuildersSaveData? extraBuilders;
    [MemoryPackOrder(12)] public EmpireTowerAttackSaveData? towerAttacks;
    /// <summary>
    /// The order number fixes the member's place in the saved data, so it stays 13 although the
    /// other buildings have 0 to 9.
    /// </summary>
    [MemoryPackOrder(13)] public Dictionary<string, EmpireStructureSaveDataBase> guildHalls { get => field ??= []; set; }

    /// <summary>
    /// Created on first access and stored in extraBuilders, which is the member that gets saved.
    /// This property is ignored so that the data isn't written twice.
    /// </summary>
    [MemoryPackIgnore] public EmpireBuildersSaveData BuildersSaveData => extraBuilders ??= new();
    [MemoryPackIgnore] public EmpireTowerAttackSaveData TowerAttacks => towerAttacks ??= new();

    public EmpireStructureSaveDataBase GetOrCreate(EmpireStructureType type, string structureId) => Find(type, structureId) ?? Create(type, structureId);

    /// <summary>
    /// The untyped indexer returns null for a missing id, where the generic one would throw. A type
    /// without a dictionary also gives null.
    /// </summary>
    public EmpireStructureSaveDataBase? Find(EmpireStructureType type, string structureId) => Records(type)?[structureId] as EmpireStructureSaveDataBase;

    /// <summary>
    /// A null id and a missing record both count as level 0, the level of a building that isn't
    /// built.
    /// </summary>
    public int GetStructureLevel(EmpireStructureType type, string? structureId) => structureId == null ? 0 : Find(type, structureId)?.level ?? 0;
    /// <summary>
    /// Takes the first record, which relies on the kingdom having a single castle.
    /// </summary>
    public int GetCastleLevel() => castles.Values.FirstOrDefault()?.level ?? 0;

    /// True if a building of this type has at least this level. Running upgrades don't count.
    public bool IsStructureAtOrAboveLevel(EmpireStructureType structureType, int targetLevel) =>
        Records(structureType)?.Values.OfType<EmpireStructureSaveDataBase>().Any(record => record.level >= targetLevel) == true;

    /// <summary>
    /// A castle of level 4 that is being upgraded to 5 passes for 5. Comparing a null with a number
    /// gives false, so a missing construction doesn't count.
    /// </summary>
    public bool IsCastleAtOrUpgradingToLevel(int targetLevel)
        => castles.Values.Any(castle => castle?.level >= targetLevel || castle?.construction?.targetLevel >= targetLevel);

    EmpireStructureSaveDataBase Create(EmpireStructureType type, string structureId)
    {
        // Unlike Find, this throws for a type without a dictionary, since a record that is stored
        // nowhere would be lost.
        var records = Records(type) ?? throw new ArgumentOutOfRangeException(nameof(type), type, "Unhandled EmpireStructureType.");
        // The record's class must fit the dictionary's value type, because the untyped indexer
        // throws when it is given a plain record for a producing building.
        var record = records is Dictionary<string, EmpireProducingStructureSaveData>
            ? new EmpireProducingStructureSaveData() : new EmpireStructureSaveDataBase();
        record.structureId = structureId;
        records[structureId] = record;
        return record;
    }

    /// <summary>
    /// A new type needs a dictionary and a case here; without them it reads as level 0 and Create
    /// throws. Some names differ from the type: IronFoundry is stored in oreFactories, Forge in
    /// gearForges.
    /// </summary>
    IDictionary? Records(EmpireStructureType type) => type switch
    {
        EmpireStructureType.Castle => castles,
        EmpireStructureType.House => houses,
        EmpireStructureType.IronFoundry => oreFactories,
        EmpireStructureType.WoodMill => woodMills,
        EmpireStructureType.GoldMine => goldmines,
        EmpireStructureType.Library => libraries,
        EmpireStructureType.DefenseTower => defenseTowers,
        EmpireStructureType.Forge => gearForges,
        EmpireStructureType.RecruitmentCenter => recruitmentCenters,
        EmpireStructureType.DragonPit => dragonPits,
        EmpireStructureType.GuildHall => guildHalls,
        _ => null,
    };
}

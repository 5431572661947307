using Game.Empire.Raids;
using MemoryPack;

namespace Game.Empire;

/// The kingdom's buildings by kind and id, and its builders and raids.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EmpireSaveData
{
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
    [MemoryPackOrder(13)] public Dictionary<string, EmpireStructureSaveDataBase> guildHalls { get => field ??= []; set; }

    [MemoryPackIgnore] public EmpireBuildersSaveData BuildersSaveData => extraBuilders ??= new();
    [MemoryPackIgnore] public EmpireTowerAttackSaveData TowerAttacks => towerAttacks ??= new();
}

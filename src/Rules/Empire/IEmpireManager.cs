using Game.Empire.Builders;
using Game.Empire.Catalogue;
using Game.Empire.Production;
using Game.Empire.Structures;

namespace Game.Empire;

/// The kingdom's buildings, and the questions that span them.
public interface IEmpireManager
{
    /// The buildings in the order of their zones.
    IReadOnlyList<IStructureManager> Structures { get; }

    CastleStructureManager CastleManager { get; }
    WorkshopStructureManager RecruitmentCenterManager { get; }
    ForgeStructureManager ForgeManager { get; }
    WorkshopStructureManager DragonPitManager { get; }

    /// For how many heroes the castle and the houses have room.
    int EmpireArmyCap { get; }
    bool IsEmpireArmyCapMaxedOut { get; }

    /// True if there is nothing left to build or upgrade.
    bool IsEverythingBuilt { get; }

    /// Null if no zone has this id.
    IStructureManager? GetOrCreateStructureManager(string structureId);
    IStructureManager GetOrCreateStructureManager(EmpireStructureInstance structureInstance);
    EmpireStructureSaveDataBase GetStructureData(EmpireStructureInstance structureInstance);

    bool IsZoneLocked(EmpireZoneInstance zoneInstance);
    EmpireBuildersState GetBuildersState();

    /// Only buildings that the castle's level allows to be upgraded count.
    IStructureManager? GetManagerForLowestLevelStructureOfType(EmpireStructureType structureType);
    IProducingStructureManager? GetFirstReducedProductionStructureOfType(EmpireStructureType structureType);

    /// Shows the house whose upgrade is the best way to more room for heroes.
    void FocusOnUpgradableArmyCapStructure();
}

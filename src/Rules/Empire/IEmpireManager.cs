using Game.Empire.Builders;
using Game.Empire.Catalogue;
using Game.Empire.Production;
using Game.Empire.Structures;

namespace Game.Empire;

/// Gives access to the buildings of the kingdom, and answers questions that concern several of them.
public interface IEmpireManager
{
    /// All buildings of the kingdom, ordered by zone.
    IReadOnlyList<IStructureManager> Structures { get; }

    CastleStructureManager CastleManager { get; }
    WorkshopStructureManager RecruitmentCenterManager { get; }
    ForgeStructureManager ForgeManager { get; }
    WorkshopStructureManager DragonPitManager { get; }

    /// The number of heroes that the castle and the houses can hold.
    int EmpireArmyCap { get; }
    bool IsEmpireArmyCapMaxedOut { get; }

    /// True if all buildings of the kingdom have their highest level.
    bool IsEverythingBuilt { get; }

    /// The manager of the building with this id. Null if there is no such building.
    IStructureManager? GetOrCreateStructureManager(string structureId);
    IStructureManager GetOrCreateStructureManager(EmpireStructureInstance structureInstance);
    EmpireStructureSaveDataBase GetStructureData(EmpireStructureInstance structureInstance);

    bool IsZoneLocked(EmpireZoneInstance zoneInstance);
    EmpireBuildersState GetBuildersState();

    /// The building of this type with the lowest level. Only considers buildings that can be upgraded at the current castle level. Null if there is none.
    IStructureManager? GetManagerForLowestLevelStructureOfType(EmpireStructureType structureType);
    IProducingStructureManager? GetFirstReducedProductionStructureOfType(EmpireStructureType structureType);

    /// Opens the house whose upgrade is the best way to get more space for heroes.
    void FocusOnUpgradableArmyCapStructure();
}

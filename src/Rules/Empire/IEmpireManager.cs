using Game.Empire.Builders;
using Game.Empire.Catalogue;
using Game.Empire.Production;
using Game.Empire.Structures;

namespace Game.Empire;

/// The kingdom's buildings, and the questions that span them.
public interface IEmpireManager
{
    /// Zone by zone.
    IReadOnlyList<IStructureManager> Structures { get; }

    CastleStructureManager CastleManager { get; }
    WorkshopStructureManager RecruitmentCenterManager { get; }
    ForgeStructureManager ForgeManager { get; }
    WorkshopStructureManager DragonPitManager { get; }

    /// For how many heroes the castle and the houses have room.
    int EmpireArmyCap { get; }
    bool IsEmpireArmyCapMaxedOut { get; }

    /// No builder will ever have anything to do again.
    bool IsEverythingBuilt { get; }

    /// None where no zone holds the id.
    IStructureManager? GetOrCreateStructureManager(string structureId);
    IStructureManager GetOrCreateStructureManager(EmpireStructureInstance structureInstance);
    EmpireStructureSaveDataBase GetStructureData(EmpireStructureInstance structureInstance);

    bool IsZoneLocked(EmpireZoneInstance zoneInstance);
    EmpireBuildersState GetBuildersState();

    /// Among those that the castle allows to rise.
    IStructureManager? GetManagerForLowestLevelStructureOfType(EmpireStructureType structureType);
    IProducingStructureManager? GetFirstReducedProductionStructureOfType(EmpireStructureType structureType);

    /// Shows the house whose next level is the best way to more room.
    void FocusOnUpgradableArmyCapStructure();
}

using Game.Empire.Catalogue;

namespace Game.Empire;

/// The end of a construction has been set: it has begun, was shortened, or was found running when the kingdom started.
public readonly record struct EmpireStructureConstructionStartingSignal(IStructureManager StructureManager);

/// A building has been built, or has reached its next level.
public readonly record struct EmpireStructureUpgradedSignal(IStructureManager StructureManager);

public readonly record struct EmpireStructureUpgradeCanceledSignal(IStructureManager StructureManager);

/// Comes after EmpireStructureUpgradedSignal if diamonds have finished the construction.
public readonly record struct ConstructionDiamondSkipCompletedSignal(IStructureManager StructureManager);

/// Other heroes work in the building, or one of them has become stronger.
public readonly record struct EmpireStructureAssignmentsChangedSignal(string StructureId);

public readonly record struct EmpireBuilderNumbersChangedSignal;

/// Takes the player to a building from anywhere: all screens close, and it opens as if it were tapped.
public readonly record struct FocusOnStructureInstanceSignal(
    EmpireStructureInstance structureInstance,
    EmpireStructureDialogInfoViewMode? initialTab = null,
    int? initialSubTabIndex = null,
    bool shouldFocusMap = true,
    StructureGuidanceType guidanceType = StructureGuidanceType.None,
    object? additionalGuidanceData = null,
    int? tutorialHandButtonIndex = null);

public enum EmpireStructureDialogInfoViewMode { Overview, BuildOrUpgrade }

/// What the player is to do in the building. A hand points the way.
public enum StructureGuidanceType { None, Upgrade, Train, Forge, Hatch }

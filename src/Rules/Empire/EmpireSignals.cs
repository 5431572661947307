using Game.Empire.Catalogue;

namespace Game.Empire;

/// Fired when the end of a construction is set: when it starts, is shortened, or is still running at the start of the game.
public readonly record struct EmpireStructureConstructionStartingSignal(IStructureManager StructureManager);

/// Fired when a building was built or upgraded.
public readonly record struct EmpireStructureUpgradedSignal(IStructureManager StructureManager);

public readonly record struct EmpireStructureUpgradeCanceledSignal(IStructureManager StructureManager);

/// Fired after EmpireStructureUpgradedSignal if the construction was finished with diamonds.
public readonly record struct ConstructionDiamondSkipCompletedSignal(IStructureManager StructureManager);

/// Fired when the heroes working in a building have changed, or one of them was upgraded.
public readonly record struct EmpireStructureAssignmentsChangedSignal(string StructureId);

public readonly record struct EmpireBuilderNumbersChangedSignal;

/// Closes all screens and opens a building as if it were clicked. The map scrolls to it first, unless shouldFocusMap is false.
public readonly record struct FocusOnStructureInstanceSignal(
    EmpireStructureInstance structureInstance,
    EmpireStructureDialogInfoViewMode? initialTab = null,
    int? initialSubTabIndex = null,
    bool shouldFocusMap = true,
    StructureGuidanceType guidanceType = StructureGuidanceType.None,
    object? additionalGuidanceData = null,
    int? tutorialHandButtonIndex = null);

public enum EmpireStructureDialogInfoViewMode { Overview, BuildOrUpgrade }

/// The action in a building at which the tutorial hand points.
public enum StructureGuidanceType { None, Upgrade, Train, Forge, Hatch }

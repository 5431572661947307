using Engine;

namespace Game.Empire.Dialog;

/// The target of the tutorial hand. If something is missing for `Build`, the hand first points at the way to get it.
public enum StructureTutorialTargetKind { None, Upgrade, Build, BuildInstantly, Speedup }

/// The parameters for opening a building's dialog. Without initialSelectedInfoViewMode, the building's level determines which page is shown.
public sealed record EmpireStructureInfoDialogState(
    IStructureManager structureManager,
    ISceneElement? structureTransform = null,
    EmpireStructureDialogInfoViewMode? initialSelectedInfoViewMode = null,
    int? initialSubTabIndex = null,
    StructureTutorialTargetKind hand = StructureTutorialTargetKind.None);

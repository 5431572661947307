using Engine;

namespace Game.Empire.Dialog;

/// The target of the tutorial hand. If something is missing for `Build`, the hand first points at the way to get it.
public enum StructureTutorialHandTarget { None, Upgrade, Build, BuildInstantly, Speedup }

/// The parameters for opening the dialog. Without a mode, it depends on the building's level.
public sealed record EmpireStructureInfoDialogState(
    IStructureManager structureManager,
    ISceneElement? structureTransform = null,
    EmpireStructureDialogInfoViewMode? initialSelectedInfoViewMode = null,
    int? initialSubTabIndex = null,
    StructureTutorialHandTarget hand = StructureTutorialHandTarget.None);

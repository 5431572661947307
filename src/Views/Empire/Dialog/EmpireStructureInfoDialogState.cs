using Engine;

namespace Game.Empire.Dialog;

/// What the hand points at. On the way to building it shows first where a missing thing is to be had.
public enum StructureTutorialHandTarget { None, Upgrade, Build, BuildInstantly, Speedup }

/// One opening of the dialog. Without a mode, the level decides.
public sealed record EmpireStructureInfoDialogState(
    IStructureManager structureManager,
    ISceneElement? structureTransform = null,
    EmpireStructureDialogInfoViewMode? initialSelectedInfoViewMode = null,
    int? initialSubTabIndex = null,
    StructureTutorialHandTarget hand = StructureTutorialHandTarget.None);

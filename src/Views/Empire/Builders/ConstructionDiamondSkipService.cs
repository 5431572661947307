/*
 * Keeps at most one diamond question on display and remembers which structure it is about. Ask
 * sets the dialog and its structure together, and ClearDialog resets both when the player accepts
 * or dismisses it. The upgrade listener set up in Initialize compares against that structure.
 */
using Game.Empire.Buildings;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Empire.Builders;

/// Asks whether to finish a construction for diamonds. The question closes if the construction is finished meanwhile.
public sealed class ConstructionDiamondSkipService(IConfirmationDialogHelper confirmations, IProjectContextSignalBus signals) : SignalListenerBase
{
    public const string PREFERENCE_KEY = "EmpireStructureConstructionSkip";

    CharacterAlertDialog? activeDialog;
    IStructureManager? activeStructureManager;

    public override void Initialize() => listening.To<EmpireStructureUpgradedSignal>(signals, signal =>
    {
        // An upgrade of another structure leaves the question open.
        if (signal.StructureManager == activeStructureManager) activeDialog?.CloseIfShowing();
    });

    public void RequestSkipRunningConstruction(IStructureManager structureManager)
    {
        if (structureManager.IsUnderConstruction) Ask(structureManager, () => structureManager.SkipRunningConstruction());
    }

    public void RequestSkipNewConstruction(IStructureManager structureManager, Action onBuilt) => Ask(structureManager, () =>
    {
        if (structureManager.PayForAndSkipNewConstruction() == ConstructionOutcome.Done) onBuilt();
    });

    void Ask(IStructureManager structure, Action skip)
    {
        // A further request is ignored while a question is displayed, even for another structure.
        if (activeDialog is { IsDisplayedInStack: true }) return;
        // A first construction leads to level 1 and gets the texts for building; from level 2 on
        // it is an upgrade.
        var (body, title) = structure.NextLevel > 1
            ? ("Empire.Construction.SkipUpgrade.DiamondConfirmation.Body", "Empire.Construction.SkipUpgrade.DiamondConfirmation.Title")
            : ("Empire.Construction.SkipBuild.DiamondConfirmation.Body", "Empire.Construction.SkipBuild.DiamondConfirmation.Title");
        activeStructureManager = structure;
        // The cost is passed as a function, so it can be read again while the dialog is open.
        activeDialog = confirmations.LoadSkippableUpdatableDiamondsConfirmationDialog(
            () => structure.InstantBuildDiamondsCost,
            body.Translate(("structureName", structure.LocalizedName), ("nextLevel", structure.NextLevel)), PREFERENCE_KEY,
            onAccept: () =>
            {
                // Cleared before the skip, so that an upgrade signal caused by it no longer finds
                // a dialog to close.
                ClearDialog();
                skip();
            },
            title.Translate(), image: StructurePicture.Of(structure.Instance, structure.NextLevel), onDialogDismissed: ClearDialog);
    }

    void ClearDialog() => (activeDialog, activeStructureManager) = (null, null);
}

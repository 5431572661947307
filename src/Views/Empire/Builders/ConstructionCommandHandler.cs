/*
 * Carries out the player's commands to build, skip, speed up or cancel a construction, and opens a
 * fitting dialog if one needs consent or can't go ahead. Build pays and starts at once, then acts
 * on the outcome; finishing for diamonds is left to ConstructionDiamondSkipService. The callbacks
 * run only after success, which for skipping and cancelling can be long after the method has
 * returned.
 */
using Game.Empire.Dialog;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Empire.Builders;

/// The construction commands of the player. Asks for confirmation if necessary, and explains why a command isn't possible.
public sealed class ConstructionCommandHandler(
    IEmpireManager empire, StructureInfoRowFactory rows, ConstructionDiamondSkipService skips, ExtraBuildersOfferUIController buildersOffer,
    IUIController<EmpireBuildersState> buildersPopup, IUIController<ConstructionSpeedupPopupPayload> speedups)
{
    public void Build(IStructureManager structure, Action onStarted)
    {
        switch (structure.PayForAndStartNewConstruction())
        {
            case ConstructionOutcome.Done:
                onStarted();
                break;
            case ConstructionOutcome.RequirementMissing:
                OpenMissingRequirement(structure);
                break;
            case ConstructionOutcome.NoBuilderFree:
                // With 1 builder and 1 running construction the offer appears, and a purchase
                // repeats the whole Build, including the payment. With 2 builders, or 1 builder
                // and 2 constructions, the popup appears.
                var builders = empire.GetBuildersState();
                // A hired builder finishes his work after his hire has ended. Hiring another one meanwhile would have no effect.
                if (builders.totalBuilders > 1 || builders.currentlyBuildingStructures.Count > 1) buildersPopup.Show(builders).Forget();
                else buildersOffer.Show(onBuilderPurchased: () => Build(structure, onStarted));
                break;
        }
    }

    public void BuildAtOnce(IStructureManager structure, Action onBuilt)
    {
        // Checked before the question, so that the player isn't asked for diamonds while a
        // requirement is missing.
        if (structure.IsMeetingRequirementsForNextLevel) skips.RequestSkipNewConstruction(structure, onBuilt);
        else OpenMissingRequirement(structure);
    }

    public void FinishAtOnce(IStructureManager structure) => skips.RequestSkipRunningConstruction(structure);

    public void SpeedUp(IStructureManager structure)
    {
        if (structure.IsUnderConstruction) speedups.Show(new(structure)).Forget();
    }

    public void Cancel(IStructureManager structure, Action onCanceled)
    {
        if (!structure.IsUnderConstruction) return;
        var name = ("structureName", structure.LocalizedName);
        CharacterAlertDialog.LoadDialog("Empire.CancelConstruction.ConfirmationDialog.Body".Translate(name),
            "Empire.CancelConstruction.ConfirmationDialog.Title".Translate(),
            "General.Confirm".Translate(), "General.Cancel".Translate(), CharacterAlertDialog.DialogSentiment.Negative).onAccept += () =>
        {
            // The construction may end while the question is open. Cancelling then returns false,
            // `onCanceled` isn't called, and the player is told the level reached.
            if (structure.CancelOngoingConstruction()) onCanceled();
            else CharacterAlertDialog.LoadOkDialog("Empire.CancelConstruction.AlreadyFinished.Body".Translate(name, ("level", structure.Level)));
        };
    }

    /// <summary>
    /// First throws if all requirements are met, so call this only when one is known to be missing.
    /// </summary>
    void OpenMissingRequirement(IStructureManager structure) => rows.Get(structure.Requirements.First(requirement => !requirement.areRequirementsMet));
}

/*
 * Turns the obstacles that an altar reports into labels or dialogs, and puts a confirmation before
 * costly offerings. SelectHero presses the hero on the altar and branches on the returned
 * SacrificeObstacle. For training, locks, fusions and artifacts, the dialog's callback clears the
 * way and Retry presses the same hero again, so several obstacles are worked through one after
 * another. AskToOffer and AskAboutMega start the offering itself once the player accepts. No state
 * is kept between calls: what a dialog needs later is captured by its callback.
 */
using Engine;
using Engine.Building;
using Game.Artifacts.Dressing;
using Game.Characters;
using Game.Fusion;
using Game.Heroes.Lists;
using Game.Heroes.Locks;
using Game.Kit;
using Game.Screens.Dialogs;
using Game.Tutorials;
using Game.Widgets.FloatingLabels;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Screens.Dialogs.CharacterAlertDialog;
using static Game.Wording.GameConsts.GeneralStrings;

namespace Game.Altars;

/// Asks the player about anything that prevents a hero from being used at an altar. If he agrees, the obstacle is removed and the action repeated.
public sealed class AltarConfirmationDialogs(
    SacrificeLockViewModel.Factory locks, IQuickLabelPopper labels, IFusionManager fusions, ArtifactConfirmationDialogs artifacts, ITutorialService tutorials,
    ITrainingGroundsLockHelper training)
{
    /// Selects a hero who will be sacrificed at an altar to upgrade another one. If that is impossible, the reason is displayed at `place`.
    public void SelectHero(BaseAltarViewModel altar, ICharacter hero, ISceneElement place) => SelectHero(altar, hero, place, ignoreFusion: false);

    void SelectHero(BaseAltarViewModel altar, ICharacter hero, ISceneElement place, bool ignoreFusion)
    {
        // The press itself selects the hero if nothing stands in the way. A result that matches no
        // case shows nothing.
        switch (altar.OnCharacterPressed(hero, ignoreFusion))
        {
            case SacrificeObstacle.NotAllowed:
                Refuse(place, altar.SacrificeNotAllowedMessage);
                break;
            case SacrificeObstacle.LastHero:
                Refuse(place, "Altars.LastHero".Translate());
                break;
            // There may be no question to ask for this hero; the condition then fails, no later
            // case matches, and no dialog appears.
            case SacrificeObstacle.Arena or SacrificeObstacle.Structure when locks.Create(hero).ResolveChangeLockStateDialogBehavior() is { } question:
                question.Ask();
                break;
            case SacrificeObstacle.Training:
                training.ShowLockDialog(hero, Retry);
                break;
            case SacrificeObstacle.Locked:
                Ask("HeroCard.LockSacrifice.UnlockToSacrificeCharacter", "HeroCard.LockSacrifice.UnlockHero".Translate(), "HeroCard.LockSacrifice.Unlock",
                    () => altar.Unlock(hero));
                break;
            case SacrificeObstacle.Fusion:
                AskAboutFusion(hero).onAccept += () =>
                {
                    // Retry reads this captured parameter, so the consent also holds for later
                    // obstacles: if the hero then turns out to wear artifacts, he isn't asked
                    // about for the fusion a second time.
                    ignoreFusion = true;
                    Retry();
                };
                break;
            case SacrificeObstacle.Artifacts:
                artifacts.AskToClear(hero, onConfirm: () => altar.ConfirmUnequip(hero), then: Retry);
                break;
        }

        void Ask(string text, string title, string action, Action removeObstacle)
            => LoadDialog(text.Translate(("character", hero.DisplayName)), title, action.Translate(), "Cancel", DialogSentiment.Negative).onAccept += () =>
            {
                // Must come before Retry, which would otherwise meet the same obstacle and open
                // the dialog again.
                removeObstacle();
                Retry();
            };

        void Retry()
        {
            // Leaving the altar while the dialog is open clears its target, and the late answer
            // then selects nobody.
            if (altar.TargetCharacter is not null) SelectHero(altar, hero, place, ignoreFusion);
        }
    }

    /// Asks once about all valuable characters that would be sacrificed. Doesn't ask during tutorials.
    public void AskToOffer(BaseAltarViewModel altar, Action offer)
    {
        // The list pattern needs at least one element, so null and an empty list both let the
        // offering run at once.
        if (altar.MissedCharacters is not [_, ..] missed || tutorials.IsTutorialPlaying)
        {
            offer();
            return;
        }
        // Five cells fit the row: 5 × 88 + 4 × 12 = 488 of 500. With seven missed heroes, two of
        // them sharing a name, the dialog shows five faces but lists six names.
        const int places = 5;
        var faces = new SceneObject("Missed").Center(500, 120);
        var row = faces.Row(spacing: 12).Fill();
        foreach (var hero in missed.Take(places)) row.HeroCell(hero, width: 88).IgnoresTouches();
        LoadDialog("Altars.Missed".Translate(("heroes", And(missed.Select(hero => hero.DisplayName).Distinct()))), AttentionCapitalized,
            "Altars.Sacrifice".Translate(), "Cancel", content: faces).RequireClick().onAccept += offer;
    }

    /// <summary>
    /// An item that isn't an experience tome gets the soul text, so a further kind of mega item
    /// would need its own branch here.
    /// </summary>
    public void AskAboutMega(BaseAltarViewModel altar, AltarItemCellViewModel item)
    {
        var text = item is AllHeroesXpCellViewModel tome
            ? "Altars.MegaTomeConfirm".Translate(("xp", tome.XpValuePerItem.ToGameString())) : "Altars.MegaSoulConfirm".Translate();
        LoadDialog(text, AttentionCapitalized, ConfirmCapitalized, "Cancel", DialogSentiment.Positive).RequireClick()
            .onAccept += () => altar.UseAlone(item);
    }

    public void Refuse(ISceneElement place, string reason) => labels.PopQuickLabel(place, reason, playSound: true);

    /// Asks for confirmation before sacrificing a hero who is needed for a fusion. The dialog's checkbox for further warnings takes effect immediately, even
    /// if the player then cancels.
    CharacterAlertDialog AskAboutFusion(ICharacter hero) => LoadDialog(
        "Altars.UsedForFusionDialog.Content".Translate(("name", hero.DisplayName)), AttentionCapitalized, "Altars.Sacrifice".Translate(), "Cancel",
        DialogSentiment.Negative,
        checkboxData: new("Altars.FusionDialogCheckboxText".Translate(("name", hero.DisplayName)), InitialValue: true,
            isToWarn => fusions.SetShouldIgnoreFusionWarningForCharacter(hero.BaseId, !isToWarn)));
}

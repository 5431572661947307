/*
 * Creates ready-made alerts, mostly by passing translated texts to LoadDialog and then adjusting
 * the result. The factories build on each other: errors reuse the OK dialog, and fatal errors
 * reuse the critical one and then lock it. Behaviour is attached afterwards through onAccept,
 * onCancel and onReject. Most methods return the dialog, so that the caller can add its own
 * handlers or close it.
 */
using Engine.Content;
using Engine.Typography;
using Game.Analytics;
using Game.Characters;
using Game.Players;
using Game.Rewards.Items;
using Game.StaticData;
using Game.Tutorials;
using Game.Wording;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Screens.Dialogs;

/// The part of the alert dialog that creates the game's common messages.
partial class CharacterAlertDialog
{
    /// <summary>
    /// One less than the size of 29 that AlertScene gives the text of alerts.
    /// </summary>
    const float CHAT_RULES_DIALOG_TEXT_SIZE = 28;

    public static CharacterAlertDialog LoadDefaultDialog(string text, string? title = null) => LoadDialog(text, title);
    public static CharacterAlertDialog LoadOkDialog(string text, string? title = null) => LoadDialog(text, title, sentiment: DialogSentiment.Positive);
    /// <summary>
    /// Gives the same result as LoadOkDialog, including the positive sentiment.
    /// </summary>
    public static CharacterAlertDialog LoadErrorDialog(string text, string? title = null) => LoadOkDialog(text, title);

    public static CharacterAlertDialog LoadCriticalErrorDialog(string text, string? title = null)
        => LoadDialog(text, title, sentiment: DialogSentiment.Positive, forceDialogToDisplayOnTopOfEverything: true);

    public static CharacterAlertDialog LoadForceResetDialog()
        => LoadFatalErrorDialog("General.ClientResetRequired.Message".Translate(), "General.ClientResetRequired.Title".Translate());

    public static CharacterAlertDialog LoadMaintenanceDialog(string message) => LoadFatalErrorDialog(message, "General.Maintenance.Title".Translate());

    public static CharacterAlertDialog LoadCloseGameDialog(IAnalyticsManager analyticsManager)
    {
        // The game's name is translated first and then inserted into the translated question.
        var question = "General.ExitGameQuestion".Translate(("gameName", "General.GameName".Translate()));
        var dialog = LoadDialog(question, okStringLeft: "General.Yes".Translate(), cancelStringLeft: Cancel);
        // Handlers run in the order in which they are added, so the event is reported before the
        // game is asked to quit.
        dialog.onAccept += () => analyticsManager.ReportGenericEvent("QuitGameRequested");
        // The application is located now, while the dialog is created, and not when the button is
        // clicked as in Quit.
        dialog.onAccept += ProjectServicesLocator.Locate<Application>().AskToQuit;
        return dialog;
    }

    /// Asks whether to skip the tutorial. Shown above the tutorial, which continues meanwhile, and doesn't take the focus from the screens that it allows.
    public static CharacterAlertDialog LoadSkipLessonDialog(TutorialScreenType allowed)
    {
        // Built step by step instead of through LoadDialog, so that the allowed tutorial screen
        // and the layer are set before Show.
        var dialog = CreateNewAlert();
        dialog.tutorialScreen = allowed;
        dialog.Init("Lessons.Skip".Translate(), dialogTitle: null, "General.Skip".Translate(), Cancel, DialogSentiment.Neutral);
        dialog.SetLayer(overrideCanvas: null, isOnTopOfEverything: true);
        dialog.Show();
        return dialog;
    }

    public static CharacterAlertDialog LoadSomethingWentWrongDialog()
        => LoadOkDialog("General.SomethingWentWrong".Translate(), "General.Attention".Translate()).NotDismissible();

    public static CharacterAlertDialog LoadNotConnectedDialog()
        => LoadOkDialog("General.CheckConnection".Translate(), GameConsts.GeneralStrings.NoConnectionCapitalized).NotDismissible();

    /// <summary>
    /// Returns nothing, so callers can't attach handlers or close the dialog themselves.
    /// </summary>
    public static void ShowConnectionErrorDialog() => LoadDialog(GameConsts.GeneralStrings.ConnectionFailed, GameConsts.GeneralStrings.NoConnectionCapitalized);

    /// A dialog that shows that something is loading. The player can't close it.
    public static CharacterAlertDialog LoadLoadingDialog(string? title, string text)
    {
        // The accept button is disabled as well, so the caller must keep the returned dialog and
        // close it when the work is done.
        var dialog = LoadDialog(text, title).NotDismissible();
        (dialog.AcceptButton.Interactable, dialog.AcceptButton.IsLoading) = (false, true);
        return dialog;
    }

    /// Shows the chat rules, followed by the explanation of simulated players that is also in the settings.
    public static CharacterAlertDialog LoadChatRulesDialog()
    {
        var dialog = LoadDialog("Guilds.ChatRulesText".Translate() + "\n" + "profile.settings.simulated".Translate(),
            "Guilds.ChatRulesTitle".Translate(), "Guilds.ChatRulesUnderstand".Translate(),
            sentiment: DialogSentiment.Positive);
        // Assigns a changed copy of the style, so that other labels with the same style keep their
        // size.
        dialog.DialogText.Style = dialog.DialogText.Style with { Size = CHAT_RULES_DIALOG_TEXT_SIZE };
        (dialog.DialogText.Horizontal, dialog.DialogText.Vertical) = (Align.Start, Align.Start);
        return dialog.NotDismissible();
    }

    public static CharacterAlertDialog LoadArtifactInventoryFull()
        => LoadOkDialog("General.InventoryFull.Message".Translate(), "General.InventoryFull.Title".Translate());

    public static CharacterAlertDialog LoadRefillEnergyDialog(EnergyType energyType, int energyAmount)
    {
        // Without item data the dialog opens without a picture, and a missing prompt becomes an
        // empty text.
        var refill = DataLoader.GetAnyInventoryItemData(PurchaseableItemTypes.EnergyRefill, GameConsts.Energy.EnergyRefillItemId(energyType));
        return LoadDialog(GameConsts.Energy.REFILL_ENERGY_PROMPT(energyType, energyAmount) ?? "", GameConsts.Energy.REFILL_ENERGY_PROMPT_TITLE(energyType),
            Ok, Cancel, DialogSentiment.Positive, spriteImage: refill is null ? null : Sprites.Find(refill.iconRef)).RequireClick();
    }

    public static CharacterAlertDialog LoadOneButtonDialog(string text)
    {
        // Only the cancel button remains, because the accept button is hidden below.
        var dialog = LoadDialog(text, cancelStringLeft: Cancel);
        dialog.AcceptButton.Object.SetActive(false);
        return dialog;
    }

    public static CharacterAlertDialog LoadEmptyPartyDialog(IPlayer localPlayer)
    {
        // The heroes are chosen once, when the dialog is created. The same list decides whether
        // the left button offers the automatic assignment and which heroes it adds.
        var candidates = FindCandidates(localPlayer);
        var dialog = LoadDialog("General.EmptyParty.Message".Translate(),
            cancelStringLeft: candidates.Count > 0 ? "General.EmptyParty.AutoAssign".Translate() : null);
        dialog.onCancel += () => { };                             // without this handler, closing the dialog would call onReject
        // Runs for the left button, whose label is passed as cancelStringLeft. With no candidates
        // it adds nobody.
        dialog.onReject += () => candidates.ForEach(hero => localPlayer.AddCharacterToPlayer(hero, muteEvent: true));
        return dialog;
    }

    /// Finds heroes for an empty party: those in the reserves, otherwise healthy ones, otherwise any who are available.
    static List<ICharacter> FindCandidates(IPlayer player)
    {
        // A lazy query: it runs again each time one of the choices below is enumerated.
        var free = player.AllCharacters.Where(hero => !player.IsCharacterLockedInStatus(hero));
        // Ordered by preference. In the second choice, a resting hero counts only if fully healed,
        // while heroes with other statuses always pass.
        IEnumerable<ICharacter>[] choices =
        [
            player.GetCharactersByStatus(CharacterWorldStatus.Reserves),
            free.Where(hero => hero.Status != CharacterWorldStatus.Resting || hero.IsFullyHealed),
            free,
        ];
        // The first choice with at least one hero wins, and choices are never mixed: with one hero
        // in the reserves and five healthy ones elsewhere, only the one is returned. If all are
        // empty, so is the result. Copying into a list fixes the selection before the party
        // changes.
        return [.. choices.FirstOrDefault(heroes => heroes.Any(), []).Take(IPlayer.PARTY_MAX_SIZE)];
    }

    /// Shows an error after which the game can't continue. Stays open even if all other screens are closed.
    static CharacterAlertDialog LoadFatalErrorDialog(string text, string title)
    {
        var dialog = LoadCriticalErrorDialog(text, title).NotDismissible();
        // With cannotBeDismissed set, notifyDismiss and destroyAndNotify in BaseDialog return
        // without closing anything.
        dialog.cannotBeDismissed = dialog.IsSystemModal = true;
        // Without a shortcut, no key can trigger the button that quits the game.
        dialog.AcceptButton.Shortcut = null;
        dialog.onAccept += Quit;
        return dialog;
    }

    /// <summary>
    /// Locates the application only when the button is clicked, so creating a fatal error dialog
    /// doesn't depend on it here.
    /// </summary>
    static void Quit() => ProjectServicesLocator.Locate<Application>().Quit();

    /// <summary>
    /// Returns the same dialog, so that the call can end a chain in the factories above.
    /// </summary>
    CharacterAlertDialog NotDismissible()
    {
        DisableDismissAndClose();
        return this;
    }
}

using Game.Screens.Dialogs;
using Game.Widgets.Links;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Shell.Start;

/// Messages on the loading screen that stop or delay the start of the game.
static class StartupErrorDialogs
{
    /// The page where the player can update the game. Empty if there is none.
    static string StorePage => WhitelistedUrl.Of("store");

    /// Without a known store page, the player can only quit. The text says where to get the update.
    public static void DemandUpdate()
    {
        var (text, title) = (GameConsts.System.SystemBlockMessage, GameConsts.System.SystemUpdateTitle);
        if (StorePage is "") ShowFinalDialog(text, title, "Loading.OfflineStart.Quit", () => SaveOnQuit.GameQuit(), otherKey: null);
        else ShowFinalDialog(text, title, "General.Update", OpenStore);
    }

    public static void ReportClosedAccount(ISupportMailSender mail)
        => ShowFinalDialog(GameConsts.System.PermanentlyBlockedMessage, title: null, "General.Support",
        () => mail.SendSupportEmailRequested("ClosedAccount", "Loading Screen"));

    public static void ReportError(ISupportMailSender mail) => ShowFinalDialog("General.GameInitError".Translate(), title: null, "General.Support",
        () => mail.SendSupportEmailRequested("InitDependency", "Loading Screen", shouldUploadSaveFile: true, topData: "critical component"));

    /// Offers to write to customer support, since a damaged save won't be available at the next start either.
    public static void ReportMissingSave(ISupportMailSender mail) => ShowFinalDialog(
        $"{"Cloud.SaveDidNotArrive".Translate()}\n{"Cloud.RestartRequired".Translate()}", GameConsts.Cloud.Attention, "General.Ok", () => SaveOnQuit.GameQuit(),
        "General.Support", () => mail.SendSupportEmailRequested("CloudSaveRecovery", "Loading Screen"));

    public static CharacterAlertDialog RecommendUpdate()
    {
        var (update, later) = StorePage is "" ? ("General.Continue", null) : ("General.Update", "General.Continue".Translate());
        var dialog = LoadDialog(GameConsts.System.SystemRecommendMessage, GameConsts.System.SystemUpdateTitle,
            update.Translate(), later, DialogSentiment.Positive, forceDialogToDisplayOnTopOfEverything: true);
        dialog.DisableDismissAndClose();
        if (later is not null) dialog.onAccept += OpenStore;
        return dialog;
    }

    /// Shows a dialog that can't be closed, with two actions. The second one quits by default; without otherKey, there is only one.
    static void ShowFinalDialog(string text, string? title, string continueKey, Action onContinue, string? otherKey = "Loading.OfflineStart.Quit",
        Action? other = null)
    {
        var dialog = LoadDialog(text, title, continueKey.Translate(), otherKey?.Translate(), DialogSentiment.Positive,
            forceDialogToDisplayOnTopOfEverything: true);
        dialog.DisableDismissAndClose();
        dialog.cannotBeDismissed = true;
        dialog.onAccept += onContinue;
        dialog.onReject += other ?? (() => SaveOnQuit.GameQuit());
    }

    static void OpenStore() => ClickableLink.OpenURL(StorePage);
}

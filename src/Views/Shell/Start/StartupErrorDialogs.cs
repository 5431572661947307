using Game.Screens.Dialogs;
using Game.Widgets.Links;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Shell.Start;

/// Messages on the loading screen that stop or delay the start of the game.
static class StartupErrorDialogs
{
    public static void DemandUpdate(ISupportMailSender mail)
        => ShowFinalDialog(GameConsts.System.SystemBlockMessage, GameConsts.System.SystemUpdateTitle, "General.Update", () => OpenStore(mail));

    public static void ReportClosedAccount(ISupportMailSender mail)
        => ShowFinalDialog(GameConsts.System.PermanentlyBlockedMessage, title: null, "General.Support",
        () => mail.SendSupportEmailRequested("ClosedAccount", "Loading Screen"));

    public static void ReportError(ISupportMailSender mail) => ShowFinalDialog("General.GameInitError".Translate(), title: null, "General.Support",
        () => mail.SendSupportEmailRequested("InitDependency", "Loading Screen", shouldUploadSaveFile: true, topData: "critical component"));

    /// Offers to write to customer support, since a damaged save won't be available at the next start either.
    public static void ReportMissingSave(ISupportMailSender mail) => ShowFinalDialog(
        $"{"Cloud.SaveDidNotArrive".Translate()}\n{"Cloud.RestartRequired".Translate()}", GameConsts.Cloud.Attention, "General.Ok", () => SaveOnQuit.GameQuit(),
        "General.Support", () => mail.SendSupportEmailRequested("CloudSaveRecovery", "Loading Screen"));

    public static CharacterAlertDialog RecommendUpdate(ISupportMailSender mail)
    {
        var dialog = LoadDialog(GameConsts.System.SystemRecommendMessage, GameConsts.System.SystemUpdateTitle,
            "General.Update".Translate(), "General.Continue".Translate(), DialogSentiment.Positive, forceDialogToDisplayOnTopOfEverything: true);
        dialog.DisableDismissAndClose();
        dialog.onAccept += () => OpenStore(mail);
        return dialog;
    }

    /// Shows a dialog that can't be closed, with two actions. The second one quits by default.
    static void ShowFinalDialog(string text, string? title, string continueKey, Action onContinue, string otherKey = "Loading.OfflineStart.Quit",
        Action? other = null)
    {
        var dialog = LoadDialog(text, title, continueKey.Translate(), otherKey.Translate(), DialogSentiment.Positive,
            forceDialogToDisplayOnTopOfEverything: true);
        dialog.DisableDismissAndClose();
        dialog.cannotBeDismissed = true;
        dialog.onAccept += onContinue;
        dialog.onReject += other ?? (() => SaveOnQuit.GameQuit());
    }

    /// Opens the store page where the player can update the game. If no page is known, opens an e-mail to customer support instead.
    static void OpenStore(ISupportMailSender mail)
    {
        if (WhitelistedUrl.Of("store") is not "" and var store) ClickableLink.OpenURL(store);
        else mail.SendSupportEmailRequested("Update", "Update");
    }
}

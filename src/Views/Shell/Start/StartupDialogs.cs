using Game.Screens.Dialogs;
using Game.Widgets.Links;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Shell.Start;

/// What Osric says, over the loading screen, where the start doesn't go straight on.
static class StartupDialogs
{
    public static void DemandUpdate(ISupportMailSender mail)
        => EndWith(GameConsts.System.SystemBlockMessage, GameConsts.System.SystemUpdateTitle, "General.Update", () => LeadToUpdate(mail));

    public static void TellOfClosedAccount(ISupportMailSender mail) => EndWith(GameConsts.System.PermanentlyBlockedMessage, title: null, "General.Support",
        () => mail.SendSupportEmailRequested("ClosedAccount", "Loading Screen"));

    public static void TellOfError(ISupportMailSender mail) => EndWith("General.GameInitError".Translate(), title: null, "General.Support",
        () => mail.SendSupportEmailRequested("InitDependency", "Loading Screen", shouldUploadSaveFile: true, topData: "critical component"));

    /// A copy that is damaged won't come at the next start either: only the support can help then.
    public static void TellOfMissingSave(ISupportMailSender mail) => EndWith(
        $"{"Cloud.SaveDidNotArrive".Translate()}\n{"Cloud.RestartRequired".Translate()}", GameConsts.Cloud.Attention, "General.Ok", () => SaveOnQuit.GameQuit(),
        "General.Support", () => mail.SendSupportEmailRequested("CloudSaveRecovery", "Loading Screen"));

    public static CharacterAlertDialog RecommendUpdate(ISupportMailSender mail)
    {
        var dialog = LoadDialog(GameConsts.System.SystemRecommendMessage, GameConsts.System.SystemUpdateTitle,
            "General.Update".Translate(), "General.Continue".Translate(), DialogSentiment.Positive, forceDialogToDisplayOnTopOfEverything: true);
        dialog.DisableDismissAndClose();
        dialog.onAccept += () => LeadToUpdate(mail);
        return dialog;
    }

    /// The dialog stays, with its one way on and the way out, or another.
    static void EndWith(string text, string? title, string wayOnKey, Action wayOn, string otherKey = "Loading.OfflineStart.Quit", Action? other = null)
    {
        var dialog = LoadDialog(text, title, wayOnKey.Translate(), otherKey.Translate(), DialogSentiment.Positive,
            forceDialogToDisplayOnTopOfEverything: true);
        dialog.DisableDismissAndClose();
        dialog.cannotBeDismissed = true;
        dialog.onAccept += wayOn;
        dialog.onReject += other ?? (() => SaveOnQuit.GameQuit());
    }

    /// Without a store, the support tells who has a newer program.
    static void LeadToUpdate(ISupportMailSender mail)
    {
        if (WhitelistedUrl.Of("store") is not "" and var store) ClickableLink.OpenURL(store);
        else mail.SendSupportEmailRequested("Update", "Update");
    }
}

using Game.Analytics;
using Game.Saves;
using Game.Screens.Dialogs;
using Game.Shell;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Profiles;

/// Asks before an account goes for good. The next start is a first one.
public sealed class AccountDeleter(IGameDataManager gameData, IAnalyticsManager analytics)
{
    public void ConfirmDeleteAccount() => CharacterAlertDialog.LoadDialog(
        "profile.deleteAccountMessage".Translate(), "profile.deleteAccount".Translate(), "General.Yes".Translate().ToUpper(Texts.Language.GetCulture()), "Cancel",
        CharacterAlertDialog.DialogSentiment.Negative).onAccept += () => DeleteAndKillGame().Forget();

    /// The cloud goes first: where it can't be reached, nothing is deleted.
    async Task DeleteAndKillGame()
    {
        var waiting = CharacterAlertDialog.LoadLoadingDialog("profile.deleteAccount".Translate(), "profile.restartingGame".Translate());
        analytics.ReportDeleteAccount();
        try
        {
            if (await gameData.DeleteAccount()) SaveOnQuit.GameQuit();
            else CharacterAlertDialog.LoadErrorDialog("profile.deleteAccountFailed".Translate());
        }
        finally { waiting.CloseIfShowing(); }
    }
}

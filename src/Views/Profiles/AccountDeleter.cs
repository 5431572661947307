using Game.Analytics;
using Game.CloudSaves.Linking;
using Game.Saves;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using static Game.Wording.GameConsts.AccountDeletion;

namespace Game.Profiles;

/// Deletes the account after a confirmation, and closes the game.
public sealed class AccountDeleter(IGameDataManager gameData, CloudConflictManager conflicts, IAnalyticsManager analytics)
{
    public void ConfirmDeleteAccount() => CharacterAlertDialog.LoadDialog(
        DeleteAccountApproval, DeleteAccountTitle, "General.Yes".Translate().InCapitals(), "Cancel",
        CharacterAlertDialog.DialogSentiment.Negative).onAccept += () => DeleteAndKillGame().Forget();

    /// Deletes the account and closes the game. The cloud save is deleted first; if that fails, nothing is deleted.
    async Task DeleteAndKillGame()
    {
        var waiting = CharacterAlertDialog.LoadLoadingDialog(DeleteAccountTitle, DeleteAccountInprogress);
        analytics.ReportDeleteAccount();
        try
        {
            if (await gameData.DeleteAccount()) SaveOnQuit.GameQuit();
            else if (!conflicts.IsConflictOpen) CharacterAlertDialog.LoadErrorDialog(GameConsts.System.SYSTEM_ERROR_DELETING_DATA);
        }
        finally { waiting.CloseIfShowing(); }
    }
}

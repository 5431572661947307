/*
 * Shows alerts for connection and arena errors. The `dialog` field remembers an open alert, so
 * that IsSuppressed can hold back connection and server errors while it is displayed or a tutorial
 * is playing; the cycle messages skip that check. Accepting a connection error leads into Retry,
 * which waits for a new check and then either runs retryAction or reports the error again.
 */
using Game.Analytics;
using Game.Arena;
using Game.Cloud;
using Game.Kit;
using Game.Tutorials;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Screens.Dialogs;

public sealed class ErrorDialogs(ITutorialService tutorialService, IAnalyticsManager analyticsManager,
    IInternetConnectionManager internetConnectionManager, IFrameScheduler frameScheduler)
    : IErrorDialogs
{
    const double LongestCheck = 10, ShortestWait = 2;

    CharacterAlertDialog? dialog;

    bool IsSuppressed => dialog is { IsAlive: true, IsDisplayedInStack: true } || tutorialService.IsTutorialPlaying;

    public void DisplayConnectionError(Action? retryAction, Action? cancelAction)
    {
        if (IsSuppressed)
        {
            cancelAction?.Invoke();                               // no dialog can be shown now, but the caller must continue
            return;
        }
        dialog = LoadDialog(
            GameConsts.GeneralStrings.ConnectionFailed, GameConsts.GeneralStrings.NoConnectionCapitalized, GameConsts.GeneralStrings.Retry, "Cancel");
        dialog.AcceptButton.Color = Palette.Green;
        // A tap beside the dialog also ends here, since it has a reject button and no onCancel
        // handler.
        dialog.onReject += cancelAction;
        dialog.onAccept += () => Retry(retryAction, cancelAction).Forget();
    }

    public void DisplayInternalServerError(string analyticsEventName, int errorCode, string arenaName)
    {
        analyticsManager.ReportArenaError(analyticsEventName, errorCode);
        if (IsSuppressed) return;
        dialog = LoadErrorDialog($"{GameConsts.RuzOri.ServerErrorSupportNotified} ({errorCode})", GameConsts.RuzOri.ServerErrorSupportNotifiedTitle);
        analyticsManager.ReportArenaErrorAlertShown(arenaName, analyticsEventName, errorCode);
    }

    public void DisplayCycleEnded() => dialog = LoadDialog(GameConsts.RuzOri.CycleEndedError);

    public void DisplayCycleEndedAfterBattle() => LoadOkDialog("Arena.CycleEndedAfterBattle".Translate(), "Arena.CycleEndedAfterBattleTitle".Translate());

    /// Checks the connection again. Takes a minimum time, so that the player notices it, and a maximum one, so that he doesn't wait too long.
    async Task Retry(Action? retryAction, Action? cancelAction)
    {
        var waiting = LoadLoadingDialog(GameConsts.GeneralStrings.NoConnectionCapitalized, GameConsts.GeneralStrings.ConnectionFailed);
        waiting.AcceptButton.Color = Palette.Green;
        // Retry starts inside onAccept, before Dismiss destroys the old alert, so the reference is
        // dropped here. The waiting dialog isn't stored and therefore suppresses nothing.
        dialog = null;
        try
        {
            var check = internetConnectionManager.RefreshConnectionStatusIfNeeded(force: true);
            // A check that takes 0.5 ends the wait at 2, one of 5 at 5, and one of 20 at 10.
            // WhenAny doesn't rethrow a failed check, so the outcome is read from
            // IsConnectedToInternet below.
            await Task.WhenAll(frameScheduler.Delay(ShortestWait, unscaled: true), Task.WhenAny(check, frameScheduler.Delay(LongestCheck, unscaled: true)));
        }
        finally { waiting.CloseIfShowing(); }
        if (internetConnectionManager.IsConnectedToInternet) retryAction?.Invoke();
        else DisplayConnectionError(retryAction, cancelAction);
    }
}

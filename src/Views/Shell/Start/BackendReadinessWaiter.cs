/*
 * Holds up the start of the game until IsOver is true. WaitForFirebaseLoading goes through up to
 * three stages and skips the rest once the waiting is over: silence for 10 seconds, a wait message
 * until 30 seconds, then a choice between quitting and playing offline. The stages share one start
 * time, which each call sets anew.
 */
using Engine;
using Game.Analytics;
using Game.Cloud;
using Game.Kit;
using Game.Screens.Dialogs;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;

namespace Game.Shell.Start;

/// Waits for the online services. If that takes long, offers to play offline, and finally continues without them.
sealed class BackendReadinessWaiter(IFirebaseManager backend, IAnalyticsManager analytics, FrameLoop loop)
{
    const int FIREBASE_INIT_SHOW_ALERT_DIALOG_SECONDS = 10, FIREBASE_INIT_AUTO_SKIP_SECONDS = 30;
    double start;

    /// <summary>
    /// An error or a pending sign-in choice also ends the waiting, so the caller must check the
    /// status afterwards.
    /// </summary>
    bool IsOver => backend.WasCheckDelayed || backend.Status is FirebaseStates.Error or FirebaseStates.WaitingForAuthChoice or FirebaseStates.Ready;
    /// <summary>
    /// Uses unscaled time, so the limits hold even if the game's time is slowed or stopped.
    /// </summary>
    int Seconds => (int)(loop.UnscaledTime - start);

    public async Task WaitForFirebaseLoading()
    {
        CustomGameLogManager.AddToStartupLog("Init-FirebaseLoading");
        start = loop.UnscaledTime;
        if (!IsOver) await loop.Until(() => IsOver || Seconds >= FIREBASE_INIT_SHOW_ALERT_DIALOG_SECONDS);
        if (!IsOver) await ShowWaitMessage();
        if (!IsOver) await OfferOfflineStart();
    }

    async Task ShowWaitMessage()
    {
        var text = "Loading.PleaseWait".Translate();
        var dialog = CharacterAlertDialog.LoadDialog(text, okStringLeft: "Loading.Preparing".Translate(), forceDialogToDisplayOnTopOfEverything: true);
        dialog.DisableDismissAndClose();
        dialog.AcceptButton.Interactable = false;
        ReportStall("FirebaseInitShowDepsDialog");
        // Adds a dot each second: one at 10 seconds, 20 at 29 seconds.
        for (; !IsOver && Seconds < FIREBASE_INIT_AUTO_SKIP_SECONDS; await loop.Next())
            dialog.DialogText.Text = text + new string('.', Seconds - FIREBASE_INIT_SHOW_ALERT_DIALOG_SECONDS + 1);
        dialog.CloseIfShowing();
    }

    async Task OfferOfflineStart()
    {
        var dialog = CharacterAlertDialog.LoadDialog(
            "Loading.OfflineStart.Body".Translate(), "Loading.OfflineStart.Title".Translate(), "Loading.OfflineStart.Quit".Translate(),
            "Loading.OfflineStart.PlayOffline".Translate(), CharacterAlertDialog.DialogSentiment.Positive, forceDialogToDisplayOnTopOfEverything: true);
        dialog.DisableDismissAndClose();
        dialog.RejectButton.Color = Palette.Blue;
        dialog.RequireClick();                                     // requires a click, so that no key press ends the waiting by accident
        // Accepting means quitting, and rejecting means playing offline.
        dialog.onAccept += () =>
        {
            ReportStall("FirebaseInitQuitChosen");
            SaveOnQuit.GameQuit();
        };
        dialog.onReject += () =>
        {
            // IsOver reads WasCheckDelayed, so this flag is what ends the waiting below.
            backend.FlagCheckDependenciesDelayed();
            ReportStall("FirebaseInitAutoSkipped");
        };
        ReportStall("FirebaseInitOfflineChoiceShown");
        await loop.Until(() => IsOver);
        // If the dialog is still showing, the waiting ended without an answer from the player.
        if (dialog.IsDisplayedInStack) ReportStall("FirebaseInitRecoveredDuringChoice");
        dialog.CloseIfShowing();
    }

    void ReportStall(string eventName)
        => analytics.Report(eventName, ("Seconds", Seconds),
            ("DependencyCheckStep", backend.DependencyCheckStep), ("InternetReachability", DeviceInfo.Network));
}

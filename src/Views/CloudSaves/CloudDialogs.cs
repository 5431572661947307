/*
 * Turns signals and events of the cloud connection into dialogs, and answers the connection's
 * questions about accounts. Initialize does the subscribing. Pick, AskForPassword and
 * AskForNewKingdom run through Ask, which takes the waiting dialog away while the player decides.
 * Messages after which the game can't go on run through End, which quits once they are confirmed.
 */
using Engine;
using Engine.Typography;
using Game.CloudSaves.Linking;
using Game.Saves;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Shell.Start;
using Game.Tutorials;
using Game.Widgets.Links;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.CloudSaves;

/// Shows the messages and questions about cloud saves, on any screen.
sealed class CloudDialogs(
    ICloudConnectionViewModel connection, CloudConflictManager conflicts, CloudConflictDialogUIController conflictDialog, AccountSignInUIController nameDialog,
    Lazy<ITutorialService> tutorials, Lazy<SavedGameOpener> saves, Lazy<ISupportMailSender> supportMail, IProjectContextSignalBus signals, FrameLoop loop)
    : SignalListenerBase, IPlatformAccountPrompt
{
    const double SecondsInTutorial = 5;

    /// <summary>
    /// The waiting dialog, or null if none is wanted. ToggleConnecting is the only place that sets
    /// it.
    /// </summary>
    CharacterAlertDialog? connecting;

    public override void Initialize()
    {
        listening.To<CloudRestartRequiredSignal>(signals, AskForRestart);
        listening.To<CloudSaveDownloadFailedSignal>(signals, _ => StartupErrorDialogs.ReportMissingSave(supportMail.Value));
        listening.To<CloudSaveTooNewSignal>(signals, AskForUpdate);
        listening.To(() => connection.OnToggleConnectingDialog += ToggleConnecting, () => connection.OnToggleConnectingDialog -= ToggleConnecting);
        listening.To(() => connection.OnDisconnectQuestion += AskToDisconnect, () => connection.OnDisconnectQuestion -= AskToDisconnect);
        listening.To(() => connection.OnConflictResolutionRequired += ShowConflict, () => connection.OnConflictResolutionRequired -= ShowConflict);
    }

    /// Asks for an account name, and hides the "please wait" dialog meanwhile. Null if the player cancels.
    public Task<string?> Pick(IReadOnlyList<string> knownNames) => Ask(() => nameDialog.Pick(knownNames));

    public Task<string?> AskForPassword(string name, bool wasWrong) => Ask(() => nameDialog.AskForPassword(name, wasWrong));

    public Task<bool> AskForNewKingdom(string name) => Ask(() =>
    {
        // The continuation runs asynchronously, so the code that awaits the answer doesn't run
        // inside the dialog's own event.
        var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        // A missing local save counts as one that hasn't begun, so the player is offered a new
        // game. If it has begun, he is offered to connect it.
        var (question, yes) = conflicts.GetLocalSaveData()?.HasBegun() == true ? ("Cloud.NameIsFree", "Cloud.Connect") : ("Cloud.NameIsNew", "Loading.NewGame");
        var dialog = LoadDialog(question.Translate(("name", Markup.Literal(name))), okStringLeft: yes.Translate(), cancelStringLeft: "Cancel");
        dialog.onAccept += () => answer.TrySetResult(true);
        // Closing after acceptance also gets here, but the result is already true and TrySetResult
        // leaves it so.
        dialog.OnScreenClosingEvent += () => answer.TrySetResult(false);
        return answer.Task;
    });

    /// <summary>
    /// Hides the waiting dialog for the length of a question. If it was shown before, a new one
    /// appears after the answer; if not, none does.
    /// </summary>
    async Task<T> Ask<T>(Func<Task<T>> ask)
    {
        var wasWaiting = connecting != null;
        ToggleConnecting(false);
        var answer = await ask();
        ToggleConnecting(wasWaiting);
        return answer;
    }

    void ToggleConnecting(bool isShown)
    {
        // The dialog may already be gone, so it is destroyed only while alive. Showing twice
        // replaces the first one instead of stacking a second.
        if (connecting is { IsAlive: true }) connecting.destroyAndNotify();
        connecting = isShown ? LoadLoadingDialog(GameConsts.Cloud.Connect, GameConsts.Cloud.PleaseWait) : null;
    }

    void AskToDisconnect() =>
        LoadDialog(GameConsts.Cloud.DisconnectWarning, GameConsts.Cloud.Disconnect, "Ok", "Cancel", DialogSentiment.Negative)
            .onAccept += connection.Disconnect;

    async void ShowConflict(ConflictResolutionArgs conflict)
    {
        // Awaited first, so the conflict dialog opens only after the report has finished.
        await saves.Value.ReportLoss();
        await conflictDialog.Show(conflict);
    }

    void AskForRestart(CloudRestartRequiredSignal signal) => End(
        signal.textKey.Translate(("deviceName", Markup.Literal(signal.deviceName))),
        GameConsts.Cloud.Attention, "General.Ok", DialogSentiment.Neutral, () => SaveOnQuit.GameQuit());

    void AskForUpdate(CloudSaveTooNewSignal signal)
    {
        var store = WhitelistedUrl.Of("store");
        // Without a store address the button can only quit, and its text says so. With one, the
        // page is opened before the game quits.
        var button = store == "" ? "Loading.OfflineStart.Quit" : "General.Update";
        End(GameConsts.System.SystemBlockMessage, GameConsts.System.SystemUpdateTitle, button, DialogSentiment.Positive, () =>
        {
            if (store != "") ClickableLink.OpenURL(store);
            SaveOnQuit.GameQuit();
        });
    }

    /// Shows a message that can only be confirmed, then leaves the game. During a tutorial, which may block clicks on the dialog, it leaves automatically
    /// after a few seconds.
    void End(string text, string title, string button, DialogSentiment sentiment, Action leave)
    {
        var dialog = LoadDialog(text, title, button.Translate(), sentiment: sentiment, forceDialogToDisplayOnTopOfEverything: true);
        // Together with the next two lines this leaves the accept button as the way out: no
        // dismissing, no closing and no shortcut key.
        dialog.DisableDismissAndClose();
        dialog.cannotBeDismissed = dialog.IsSystemModal = true;
        dialog.AcceptButton.Shortcut = null;
        // Click and timer can both arrive, for example a click after 4 seconds and the timer after
        // 5. The flag makes sure that leave runs once.
        var hasLeft = false;
        dialog.onAccept += LeaveOnce;
        // Unscaled, so the wait doesn't depend on the speed of game time. Whether a tutorial is
        // playing is checked only now, as the dialog appears.
        if (tutorials.Value.IsTutorialPlaying) loop.Later(SecondsInTutorial, LeaveOnce, unscaled: true);

        void LeaveOnce()
        {
            if (!hasLeft) leave();
            hasLeft = true;
        }
    }
}

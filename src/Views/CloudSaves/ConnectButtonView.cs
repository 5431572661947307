/*
 * Drives a button that connects the player to an existing cloud account, either by a click or by a
 * silent attempt that other code starts. Both ways go through the view model, whose refresh event
 * brings the outcome back to Refresh. TryAutoConnect blanks and disables the button, and only
 * AutoConnectFailed puts the text back, so the caller has to report a failed attempt.
 */
using Engine;
using Game.Analytics;
using Game.CloudSaves.Linking;
using Game.Kit;
using Game.Screens.Dialogs;
using Infrastructure.Wiring;

namespace Game.CloudSaves;

/// The button that loads the save of an existing account.
public sealed class ConnectButtonView : Component
{
    [Inject] readonly ICloudConnectionViewModel viewModel = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;

    public required ActionButton button { get; init; }
    public bool DidAutoConnect { get; private set; }
    public bool SuppressErrorDialog { get; set; }

    public void Connect() => viewModel.HandleClick(shouldTryRelinkingOnFailure: false, shouldSignInToExistingOnConflict: true);

    /// Connects automatically with the account for cloud saves that was used last. doesSaveFileExist is only reported to analytics.
    public void TryAutoConnect(bool doesSaveFileExist)
    {
        analytics.ReportCloudAutoConnectAttempt(doesSaveFileExist);
        (DidAutoConnect, button.Interactable, button.Text) = (true, false, "");
        viewModel.ConnectSilently();
    }

    public void AutoConnectFailed()
    {
        analytics.ReportCloudAutoConnectFailed();
        (DidAutoConnect, button.Interactable, button.Text) = (false, true, viewModel.ConnectButtonText);
    }

    public void SetText(string text) => button.Text = text;

    protected override void OnCreate() => button.Clicked += Connect;

    protected override void OnEnable() => ListenWhileOn(() => viewModel.OnRefreshRequired += Refresh, () => viewModel.OnRefreshRequired -= Refresh);

    void Refresh(CloudSyncStateChangedArgs args)
    {
        // Leaves the text alone: after an automatic attempt it stays empty until AutoConnectFailed
        // or SetText fills it.
        button.Interactable = viewModel.IsConnectButtonInteractable;
        // An empty message means that there is no error to show.
        if (args.errorMessage != "" && !SuppressErrorDialog) CharacterAlertDialog.LoadErrorDialog(args.errorMessage);
    }
}

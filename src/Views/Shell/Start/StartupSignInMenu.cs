using Engine;
using Engine.Typography;
using Game.Analytics;
using Game.Cloud;
using Game.CloudSaves;
using Game.CloudSaves.Linking;
using Game.Kit;
using Game.Saves;
using Game.Screens;
using Game.Screens.Dialogs;
using Game.Shell.Loading;
using Game.Wording;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Shell.Start;

/// Shown at the start if no player is signed in. Offers to start, to continue or to connect to an account.
public sealed class StartupSignInMenu : Component
{
    [Inject] readonly IFirebaseManager backend = null!;
    [Inject] readonly IGameDataManager gameData = null!;
    [Inject] readonly ICloudConnectionViewModel connection = null!;
    [Inject] readonly IRestoredSaveGuard guard = null!;
    [Inject] readonly CloudConflictManager conflicts = null!;
    [Inject] readonly TosConsentService consent = null!;
    [Inject] readonly ISupportMailSender supportMailSender = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;
    [Inject] readonly IScreensStackManager screens = null!;
    readonly TaskCompletionSource chosen = new();
    bool doesSaveFileExist, isRestoringSave, hasChosen;

    public required SceneObject newGamePanel { get; init; }
    public required ActionButton newGameButton { get; init; }
    public required BackButtonListener keys { get; init; }
    public required Label orText { get; init; }
    public required LoadingTextVisuals loadingText { get; init; }
    public required ConnectButtonView connectButtonView { get; init; }
    public required LanguageSelectorAndTos languageSelectorAndTosView { get; init; }

    string SaveOwnerUid => guard.GetProtectedOwnerUids().LastOrDefault() ?? "";

    /// Shows the sign-in options at the start of the game. Completes when the player has chosen one. If he has connected to an account, its save is loaded by
    /// then.
    public Task Choose()
    {
        doesSaveFileExist = gameData.HasValidLocalData;
        if (doesSaveFileExist && guard.IsGuardingSignIn) EnterRestoreProgressMode();
        Listen(() => connection.OnRefreshRequired += HandleOnConnectionRefresh, () => connection.OnRefreshRequired -= HandleOnConnectionRefresh);
        if (connection.IsConnectedToTheInternet && (doesSaveFileExist || connection.IsProviderAuthenticated)) TryAutoConnect();
        else ShowOptions(GameConsts.Cloud.NoInternetConnection);
        return chosen.Task;
    }

    protected override void OnCreate()
    {
        newGameButton.Clicked += NewGamePressed;
        languageSelectorAndTosView.OnAgreeButtonClickedEvent += HandleAgreeButtonClicked;
        keys.OnBackPressed += AskToLeave;
    }

    /// Asks whether to quit when Escape is pressed on the start screen, where Escape would otherwise start the game. False if another screen is open, which
    /// then handles the key.
    bool AskToLeave()
    {
        if (!screens.IsEmpty) return false;
        screens.HandleBackPressed();
        return true;
    }

    void ShowOptions(string errorMessage = "")
    {
        if (isRestoringSave) ShowRestoreProgressOptions(errorMessage);
        else SetupMenuButtons();
    }

    /// Shows the start buttons. New players must first accept the terms of service.
    void SetupMenuButtons()
    {
        if (doesSaveFileExist || consent.DidConsentToTos) ShowButtons(doesSaveFileExist ? "Loading.Continue" : "Loading.NewGame");
        else
        {
            newGamePanel.SetActive(false);
            languageSelectorAndTosView.Show();
        }
    }

    void HandleAgreeButtonClicked()
    {
        languageSelectorAndTosView.CloseIfShowing();
        analytics.ReportDidConsentToTos();
        consent.SetTosConsented();
        SetupMenuButtons();
    }

    /// Shows the buttons of the start menu. firstKey is the text key of the first button, or null while the game is connecting.
    void ShowButtons(string? firstKey)
    {
        newGamePanel.SetActive(true);
        newGameButton.Object.SetActive(firstKey is not null);
        orText.Object.SetActive(firstKey is not null);
        loadingText.Object.SetActive(firstKey is null);
        (newGameButton.Text, orText.Text) = (firstKey?.Translate() ?? "", "Loading.Or".Translate());
        loadingText.SetText("Loading.Connecting".Translate());
        connectButtonView.SetText("Loading.Connect".Translate());
    }

    void NewGamePressed()
    {
        if (isRestoringSave) RequestRestoreProgressSupport();
        else if (TryLeave())
        {
            CustomGameLogManager.AddToStartupLog("Init-NewGamePressed");
            if (!backend.IsAuthenticated) backend.AuthenticateAnonymously();
            chosen.SetResult();
        }
    }

    void TryAutoConnect()
    {
        if (doesSaveFileExist) BugsnagWrapper.Breadcrumb("Save file exists, attempting AutoConnect");
        ShowButtons(firstKey: null);
        connectButtonView.TryAutoConnect(doesSaveFileExist);
        connectButtonView.SetText("Loading.Connect".Translate());
    }

    /// Called after an attempt to sign in to the account with the player's cloud save. On success, loads that save. After a failed automatic attempt, shows
    /// the sign-in options.
    void HandleOnConnectionRefresh(CloudSyncStateChangedArgs change)
    {
        if (change.connectionState == CloudSyncConnectionState.JustBecameConnected || backend.IsAuthenticated && SaveOwnerUid == backend.UserId)
        {
            if (!TryLeave()) return;
            if (isRestoringSave) analytics.Report("RestoreProgressSignedInToOwner");
            FetchSave().Forget();
            return;
        }
        var didAutoConnect = connectButtonView.DidAutoConnect;
        if (hasChosen || !(didAutoConnect || (isRestoringSave && change.errorMessage != ""))) return;
        if (didAutoConnect) connectButtonView.AutoConnectFailed();
        ShowOptions(change.errorMessage);
    }

    /// Waits for the account's save. If the player cancels the choice between two saves, the sign-in menu of the game's start is shown again.
    async Task FetchSave()
    {
        ShowButtons(firstKey: null);                              // loading the save can take long
        connectButtonView.Object.SetActive(false);
        await Loop.Until(() => !conflicts.IsConflictOpen, DestroyToken);
        if (!backend.IsAuthenticated)
        {
            hasChosen = false;
            connectButtonView.Object.SetActive(true);
            if (connectButtonView.DidAutoConnect) connectButtonView.AutoConnectFailed();
            ShowOptions();
            return;
        }
        gameData.StartUpdateFromFirebaseStorage(_ =>
        {
            newGamePanel.SetActive(false);
            chosen.SetResult();
        });
    }

    /// Closes the sign-in menu that is shown at the game's start. False if it was already closed.
    bool TryLeave()
    {
        if (hasChosen) return false;
        newGamePanel.SetActive(false);
        return hasChosen = true;
    }

    /// Waits for the account to which the save belongs. Called if that isn't signed in, since the save must not be assigned to another one.
    void EnterRestoreProgressMode()
    {
        isRestoringSave = connectButtonView.SuppressErrorDialog = true;
        BugsnagWrapper.Breadcrumb("Save belongs to an account that isn't signed in, launch waits for that account");
        analytics.Report("RestoreProgressGuardActive", ("SaveOwnerUid", SaveOwnerUid), ("Online", connection.IsConnectedToTheInternet));
    }

    void ShowRestoreProgressOptions(string errorMessage)
    {
        ShowButtons("General.Support");
        analytics.Report("RestoreProgressPromptShown");
        var text = $"{errorMessage}\n\n{GameConsts.Cloud.RestoreProgressExplanation}".TrimStart();
        var dialog = CharacterAlertDialog.LoadDialog(text, GameConsts.Cloud.RestoreProgressTitle, "General.Retry".Translate(), "General.Support".Translate());
        dialog.onAccept += connectButtonView.Connect;
        dialog.onReject += RequestRestoreProgressSupport;
        dialog.onCancel += () => { };                             // closing the dialog must not open an e-mail
    }

    void RequestRestoreProgressSupport()
    {
        var accountId = backend.LastForeignCredentialOwnerUid;
        analytics.Report("RestoreProgressSupportRequested", ("SaveOwnerUid", SaveOwnerUid), ("ProviderAccountUid", accountId ?? ""));
        supportMailSender.SendSupportEmailRequested("RestoreProgress", "Restore Progress", bottomData:
            $"Save accounts, oldest first: {string.Join(", ", guard.GetProtectedOwnerUids())}"
                + $"\n{GameConsts.Cloud.PROVIDER_TITLE()} account: {accountId ?? "not signed in"}");
    }
}

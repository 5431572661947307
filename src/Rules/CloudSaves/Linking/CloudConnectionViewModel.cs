using Game.Cloud;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Game.Wording;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.CloudSaves.Linking;

public sealed class CloudConnectionViewModel(
    ICloudLinkProvider link, CloudConflictManager conflicts, IFirebaseManager backend, IInternetConnectionManager connection, SaveBlockReasonTracker blocks,
    ILocalPlayerProvider players, IProjectContextSignalBus signals, IFrameScheduler frameScheduler) : ICloudConnectionViewModel
{
    Action<CloudSyncStateChangedArgs>? onRefreshRequired;
    bool isFollowing, isWorking, isConnected;

    public event Action<ConflictResolutionArgs>? OnConflictResolutionRequired;
    public event Action<bool>? OnToggleConnectingDialog;
    public event Action? OnDisconnectQuestion;

    public event Action<CloudSyncStateChangedArgs>? OnRefreshRequired
    {
        add
        {
            onRefreshRequired += value;
            if (isFollowing) return;
            UpdateSubscription();
            link.RefreshLinkState().Forget();
        }
        remove
        {
            onRefreshRequired -= value;
            UpdateSubscription();
        }
    }

    public string ConnectionStatusText => isConnected ? GameConsts.Cloud.Connected : GameConsts.Cloud.NotConnected;
    public string ConnectButtonText => isConnected ? GameConsts.Cloud.Disconnect : GameConsts.Cloud.Connect;
    public bool IsConnectButtonInteractable { get; private set; }
    public bool IsConnectedToTheInternet => connection.IsConnectedToInternet;
    public bool IsProviderAuthenticated => link.IsProviderAuthenticated;
    public string? LinkedName => isConnected ? link.SocialName : null;

    public void HandleClick(bool shouldTryRelinkingOnFailure, bool shouldSignInToExistingOnConflict)
    {
        if (isConnected) OnDisconnectQuestion?.Invoke();
        else Work(() => link.Connect(shouldTryRelinkingOnFailure, shouldSignInToExistingOnConflict), showsDialog: true).Forget();
    }

    public void ConnectSilently() => Work(() => link.Connect(false, true, isSilent: true), showsDialog: true).Forget();

    public void Disconnect() => Work(link.Disconnect, showsDialog: false).Forget();

    public async Task<bool> ResolveStartupConflict()
    {
        if (conflicts.IsConflictPostponed) return false;
        if (!IsOtherUser(out var local) || local?.HasBegun() != true || !await OpenStartupConflict(local)) return true;
        await frameScheduler.Until(() => !conflicts.IsConflictOpen);
        return false;
    }

    public async Task<bool> ReopenPostponedConflict() =>
        conflicts.IsConflictPostponed && players.LocalPlayer?.savedData is { } currentSave && await OpenStartupConflict(currentSave);

    public void PostponeStartupConflict()
    {
        if (!IsOtherUser(out _)) return;
        conflicts.IsConflictPostponed = true;
        signals.TryFire(new ToggleCloudSaveUploadSignal(false));
    }

    /// Checks whether the account already has another kingdom. Also true if that is unknown because the cloud save couldn't be downloaded. If it was
    /// downloaded, the player is asked which kingdom to keep.
    async Task<bool> OpenStartupConflict(PlayerSaveData local)
    {
        var cloud = await conflicts.DownloadCloudSaveData();
        if (conflicts.IsCloudSaveDamaged || !conflicts.IsCloudSaveUnavailable && cloud?.HasBegun() != true
            || backend.StorageManager.onlineMetaData?.IsForcedBySupport == true
            || players.LocalPlayer is null && cloud != null && IsRestoredCopyOf(cloud, local)) return false;
        PostponeStartupConflict();
        if (cloud == null) return true;
        conflicts.IsConflictOpen = true;
        if (cloud.IsFromNewerVersion()) backend.StorageManager.BlockSessionForNewerCloudVersion("Load", cloud.version);
        else OnConflictResolutionRequired?.Invoke(new(local, cloud));
        return true;
    }

    /// True if the local save never belonged to the signed-in user, or if there is no save and another user was signed in last.
    bool IsOtherUser(out PlayerSaveData? local)
    {
        local = conflicts.GetLocalSaveData();
        var user = backend.UserId ?? GameFlow.userIdFromPrefs;
        return user != GameFlow.LocalUserId && local?.playerData.userIDsHistory.Contains(user) != true;
    }

    /// True if damaged save files were replaced by a daily copy that is an earlier state of the save in the cloud.
    static bool IsRestoredCopyOf(PlayerSaveData cloud, PlayerSaveData local) =>
        DeviceSettings.Store.GetString(IDataFileLoader.RestoredKingdomSetting) == $"{cloud.playerData.playingStartTime}"
        && cloud.playerData.playingStartTime == local.playerData.playingStartTime && cloud.savesCounter > local.savesCounter
        && SaveSyncUtils.CompareSaveDatas(new(local), new(cloud)) == MetadataEquality.Newer;

    /// Connects the save to a cloud account or disconnects it, by running `work`. If showsDialog is true, a dialog is shown meanwhile. The result is handled
    /// even if the view has been closed, since no save is uploaded until then.
    async Task Work(Func<Task> work, bool showsDialog)
    {
        if (isWorking || conflicts.IsConflictOpen) return;
        isWorking = true;
        UpdateSubscription();
        signals.TryFire(new ToggleCloudSaveUploadSignal(false));
        if (showsDialog) OnToggleConnectingDialog?.Invoke(true);
        try { await work(); }
        finally
        {
            isWorking = false;
            UpdateSubscription();
        }
    }

    void UpdateSubscription()
    {
        var isNeeded = isWorking || onRefreshRequired != null;
        if (isNeeded == isFollowing) return;
        isFollowing = isNeeded;
        if (isNeeded) link.OnCloudSyncStateChanged += OnStateChanged;
        else link.OnCloudSyncStateChanged -= OnStateChanged;
    }

    void OnStateChanged(CloudSyncStateChangedArgs args)
    {
        (IsConnectButtonInteractable, isConnected) = (true, args.connectionState != CloudSyncConnectionState.NotConnected);
        FollowUp(args).Forget();
    }

    async Task FollowUp(CloudSyncStateChangedArgs args)
    {
        try
        {
            if (args.didSwitchToSaveOwner)
            {
                blocks.Add(SaveBlockReason.Replaced);                 // no saving until the restart, which compares with the owner's cloud save
                signals.TryFire(new CloudRestartRequiredSignal("Cloud.RestoredOriginalAccount"));
            }
            else if (args.didSwitchAccounts || args.connectionState == CloudSyncConnectionState.JustBecameConnected) args = await OpenConflict(args);
        }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(CloudConnectionViewModel));
            if (conflicts.IsConflictOpen) signals.TryFire(new CloudRestartRequiredSignal("Cloud.SaveDidNotArrive"));
        }
        var switchingPlayer = args.didSwitchAccounts && !conflicts.IsConflictOpen ? players.LocalPlayer : null;
        if (switchingPlayer != null) SaveOwnership.RemoveGuild(switchingPlayer.data);
        if (conflicts is { IsConflictOpen: false, IsConflictPostponed: false }) signals.TryFire(new ToggleCloudSaveUploadSignal(true));
        // guild and messages still belong to the previous user
        if (switchingPlayer != null) signals.TryFire(new CloudRestartRequiredSignal("Cloud.RestartRequired"));
        OnToggleConnectingDialog?.Invoke(false);
        onRefreshRequired?.Invoke(args);
    }

    /// Lets the player choose a save if there are two and the local one never belonged to the account. If one can't be loaded, nothing is changed, and the
    /// game continues with the previous account, or signed out.
    async Task<CloudSyncStateChangedArgs> OpenConflict(CloudSyncStateChangedArgs args)
    {
        if ((players.LocalPlayer?.savedData ?? conflicts.GetLocalSaveData()) is not { } local
            || !args.didSwitchAccounts && local.playerData.userIDsHistory.Contains(backend.UserId!)) return args;
        conflicts.IsConflictOpen = true;
        if (await conflicts.DownloadCloudSaveData() is { } cloud)
        {
            if (cloud.IsFromNewerVersion()) backend.StorageManager.BlockSessionForNewerCloudVersion("AccountSwitch", cloud.version);
            else OnConflictResolutionRequired?.Invoke(new(local, cloud));
        }
        else if (!conflicts.IsCloudSaveUnavailable) conflicts.IsConflictOpen = false;
        else if (args.didSwitchAccounts || !await backend.ReturnToPreviousUser()) signals.TryFire(new CloudRestartRequiredSignal("Cloud.SaveDidNotArrive"));
        else
        {
            (conflicts.IsConflictOpen, isConnected) = (false, false);
            return new(CloudSyncConnectionState.NotConnected, "Cloud.SaveDidNotArrive".Translate());
        }
        return args;
    }
}

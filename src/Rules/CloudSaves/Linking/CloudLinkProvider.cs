/*
 * Links the local save to a platform account and tells listeners and the signal bus whether cloud
 * sync is on. Connect runs Link, which signs in if necessary and then calls the linker, and turns
 * each result or exception into one CloudSyncStateChangedArgs for Announce. Disconnect and
 * RefreshLinkState announce through the same path. The sync state isn't stored but computed from
 * the backend and the provider on each read, so it can change across any await.
 * isConnectInProgress and connectAttempts keep a refresh from announcing over a running or newer
 * Connect.
 */
using Game.Analytics;
using Game.Cloud;
using Game.Players;
using Game.Saves;
using Game.Wording;
using Infrastructure.Cloud;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Game.CloudSaves.Linking.CloudSyncConnectionState;
using static Game.CloudSaves.Linking.LinkWithCloudProviderResult;

namespace Game.CloudSaves.Linking;

public sealed partial class CloudLinkProvider(
    ICloud cloud, IFirebaseManager backend, CloudAccountLinker linker, IRestoredSaveGuard guard, IInternetConnectionManager connection,
    ILocalPlayerProvider players, Lazy<ISaveGameService> saves, IProjectContextSignalBus signals, IAnalyticsManager analytics, IFrameScheduler frameScheduler,
    Lazy<IPlatformAccountPrompt> prompt) : ICloudLinkProvider
{
    const double SecondsForReady = 300;

    Action<CloudSyncStateChangedArgs>? listeners;
    bool isConnectInProgress;
    /// <summary>
    /// Only grows, so RefreshLinkState can also detect a Connect that began and ended during its
    /// own await. If it read 3 and now finds 4, it gives up, although isConnectInProgress is false
    /// again.
    /// </summary>
    int connectAttempts;

    public event Action<CloudSyncStateChangedArgs>? OnCloudSyncStateChanged
    {
        add
        {
            listeners += value;
            AnnounceState();
        }
        remove => listeners -= value;
    }

    /// <summary>
    /// Needs both conditions: after Disconnect the platform account stays signed in, but the link
    /// is gone, so this is false.
    /// </summary>
    public bool IsCloudSyncEnabled => IsAccountLinkedWithProvider && IsProviderAuthenticated;

    bool IsAccountLinkedWithProvider => backend.IsUserLoggedInWithProvider(IPlayerAccount.ProviderId);
    CloudSyncConnectionState Present => IsCloudSyncEnabled ? AlreadyConnected : NotConnected;

    public async Task Connect(bool shouldTryRelinkingOnFailure, bool shouldSignInToExistingOnConflict, bool isSilent = false)
    {
        (isConnectInProgress, connectAttempts) = (true, connectAttempts + 1);
        CloudSyncStateChangedArgs outcome;
        try
        {
            outcome = connection.IsConnectedToInternet
                ? await Link(shouldTryRelinkingOnFailure, shouldSignInToExistingOnConflict, isSilent)
                : new(NotConnected, GameConsts.Cloud.NoInternetConnection);
        }
        catch (TimeoutException)
        {
            connection.ReportNoResponse();
            outcome = new(NotConnected, GameConsts.Cloud.NoInternetConnection);
        }
        catch (CloudException e) when (e.Code == CloudException.Unavailable) { outcome = new(NotConnected, GameConsts.Cloud.NoInternetConnection); }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, "CloudLinkProvider.Connect");
            outcome = new(NotConnected, GameConsts.Cloud.ProviderLinkingFailed);
        }
        // Cleared before announcing, so that a listener that calls RefreshLinkState isn't turned
        // away.
        isConnectInProgress = false;
        Announce(outcome);
        ReportSocialStatusChanged().Forget();
    }

    /// Unlinks the save from the platform account, which stays signed in. Raises OnCloudSyncStateChanged, also on failure.
    public async Task Disconnect()
    {
        // The save is free if it wasn't linked, if unlinking succeeds, or if unlinking fails but a
        // successful reload shows that the link no longer exists.
        var isFree = !IsAccountLinkedWithProvider || await backend.UnlinkCloudProvider(IPlayerAccount.ProviderId)
            || connection.IsConnectedToInternet && await backend.ReloadCurrentUser() && !IsAccountLinkedWithProvider;      // the account may be deleted
        Announce(new(Present, isFree ? "" : GameConsts.Cloud.NoInternetConnection));
        ReportSocialStatusChanged().Forget();
    }

    public async Task RefreshLinkState()
    {
        if (isConnectInProgress || !connection.IsConnectedToInternet) return;
        var (before, attempts) = (Present, connectAttempts);
        // Stays silent if the reload failed, if a Connect began meanwhile, since that announces
        // its own outcome, or if the state is the same as before.
        if (!await backend.ReloadCurrentUser() || connectAttempts != attempts || Present == before) return;
        AnnounceState();
        ReportSocialStatusChanged().Forget();
    }

    public void AnnounceState() => Announce(new(Present));

    async Task<CloudSyncStateChangedArgs> Link(bool shouldTryAgain, bool shouldSignInToExisting, bool isSilent)
    {
        // Reloads first, so that a link changed on another device is known before wasConnected is
        // read.
        await backend.ReloadCurrentUser();
        var wasConnected = IsCloudSyncEnabled;
        var signIn = wasConnected ? SignInStatus.Success : await AuthenticateWithCloudProvider(isSilent);
        // A refusal counts as a cancelled sign-in: Credential then returns null, and no error is
        // shown.
        if (signIn == SignInStatus.Success && !isSilent && !await ConfirmName()) signIn = SignInStatus.Canceled;
        var result = Success;
        if (!IsAccountLinkedWithProvider)
        {
            if (signIn == SignInStatus.Success && !await EnsureCloudSave())
                return new(NotConnected, connection.IsConnectedToInternet ? GameConsts.Cloud.ProviderLinkingFailed : GameConsts.Cloud.NoInternetConnection);
            // if the owner's account was deleted, the save can be linked to any other account
            var owners = backend.IsAuthenticated || guard.IsGuardingSignIn ? guard.GetProtectedOwnerUids() : [];
            // The first attempt keeps the previous account. Only a plain Failure leads to the
            // second, which unlinks that account but never signs in to an existing one.
            // CredentialOwnedByOtherAccount isn't retried.
            result = await linker.Link(Credential, shouldUnlinkPreviousAccount: false, shouldSignInToExisting, owners);
            if (result == Failure && shouldTryAgain)
                result = await linker.Link(Credential, shouldUnlinkPreviousAccount: true, shouldSignInToExistingOnConflict: false, owners);
        }

        if (IsCloudSyncEnabled)
            return new(wasConnected ? AlreadyConnected : JustBecameConnected, "",
                result == SuccessSwitchedFirebaseAccount, result == SuccessSwitchedToSaveOwner);
        // the player has cancelled, or no account was ever used here, so this isn't a failure
        if (signIn == SignInStatus.Canceled) return new(NotConnected);
        // If the save was already linked but the sign-in failed, result is still Success, so the
        // last case reports the sign-in status.
        return new(NotConnected, result switch
        {
            Failure => GameConsts.Cloud.ProviderLinkingFailed,
            CredentialOwnedByOtherAccount => GameConsts.Cloud.ProviderLinkedToOtherAccount,
            _ => GameConsts.Cloud.ProviderAuthFailed(signIn),
        });

        // Evaluated when the linker calls it, so each attempt can request its own credential.
        async Task<CloudCredential?> Credential() => signIn == SignInStatus.Success ? await GetFirebaseCredential() : null;
    }

    /// <summary>
    /// Exceptions from listeners are logged here, so that Connect and Disconnect still reach their
    /// analytics report.
    /// </summary>
    void Announce(CloudSyncStateChangedArgs args)
    {
        try
        {
            listeners?.Invoke(args);
            signals.TryFire(new CloudSyncStateChangedSignal(IsCloudSyncEnabled));
        }
        catch (Exception e) { VududuzLogger.LogReportedException(e, "CloudLinkProvider.TriggerStateChangedEvent"); }
    }

    async Task ReportSocialStatusChanged()
    {
        // Sync is read only after this wait, so the report reflects the state at that time, not at
        // the call.
        await frameScheduler.TryWaitUntil(() => backend.Status == FirebaseStates.Ready, SecondsForReady);
        analytics.UpdatePlayerSocialSignIn(IsCloudSyncEnabled);
    }
}

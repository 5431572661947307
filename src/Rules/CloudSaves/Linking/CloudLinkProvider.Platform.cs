using Game.Cloud;
using Infrastructure.Cloud;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.CloudSaves.Linking;

/// The part that signs in to the account to which the player can link his cloud save, and provides its credentials.
public sealed partial class CloudLinkProvider : IInitializable
{
    const double SecondsForCredential = 5;

    Task<SignInStatus> silentSignIn = Task.FromResult(SignInStatus.Canceled);

    public string? SocialName => cloud.Platform.DisplayName;
    public bool IsProviderAuthenticated => SocialName != null;

    public void Initialize()
    {
        silentSignIn = SignIn(cloud.Platform.SignInSilently);
        cloud.Auth.PasswordChanged += () => signals.TryFire(new CloudRestartRequiredSignal("Cloud.NewPassword"));
    }

    /// Signs in to the player's account for cloud saves. With isSilent, uses the last account without asking. Otherwise the player can choose the account,
    /// since the last one may belong to another save.
    async Task<SignInStatus> AuthenticateWithCloudProvider(bool isSilent)
    {
        await silentSignIn;
        if (!connection.IsConnectedToInternet) throw new TimeoutException("The platform is silent");
        if (isSilent) return IsProviderAuthenticated ? SignInStatus.Success : await SignIn(cloud.Platform.SignInSilently);
        var name = await prompt.Value.Pick(await cloud.Platform.KnownNames().Within(frameScheduler));
        if (name == null) return SignInStatus.Canceled;
        if (!cloud.Platform.AsksForPassword) return await SignIn(() => cloud.Platform.SignIn(name));
        for (var status = SignInStatus.Canceled; ;)
        {
            if (await prompt.Value.AskForPassword(name, status == SignInStatus.WrongPassword) is not { } password) return SignInStatus.Canceled;
            status = await SignIn(() => cloud.Platform.SignIn(name, password));
            if (status != SignInStatus.WrongPassword) return status;
        }
    }

    /// Asks for confirmation before the local save is linked to a name without a save, since the name may be mistyped.
    async Task<bool> ConfirmName()
    {
        if (cloud.Auth.CurrentUser != null || SocialName is not { } name || await GetFirebaseCredential() is not { } credential) return true;
        if (await cloud.Auth.FindOwner(credential).Within(frameScheduler) != "" || guard.IsGuardingSignIn) return true;
        if (!await prompt.Value.AskForNewKingdom(name)) return false;
        if (players.LocalPlayer != null) await cloud.Auth.SignInAnonymously().Within(frameScheduler);      // see EnsureCloudSave
        return true;
    }

    /// Uploads the running game if the account has no cloud save yet. Otherwise another device that signs in with this account would find nothing. False if
    /// the cloud can't be reached.
    async Task<bool> EnsureCloudSave()
    {
        if (!backend.IsAuthenticated || players.LocalPlayer == null) return true;
        await backend.StorageManager.RefreshSavedFileMetaData();
        if (backend.StorageManager.Status == FileStatus.HasFile) return true;
        signals.TryFire(new ToggleCloudSaveUploadSignal(true));
        saves.Value.Save(forceCloudSave: true);
        var isUploaded = await frameScheduler.TryWaitUntil(() => backend.StorageManager.Status == FileStatus.HasFile);
        signals.TryFire(new ToggleCloudSaveUploadSignal(false));
        return isUploaded;
    }

    async Task<SignInStatus> SignIn(Func<Task<SignInStatus>> signIn)
    {
        var status = SignInStatus.InternalError;
        try { status = await signIn().Within(frameScheduler); }
        catch (Exception e) when (e is CloudException or TimeoutException)
        {
            VududuzLogger.LogWarning($"The platform has not signed in: {e.Message}");
            if (e is TimeoutException) connection.ReportNoResponse();
        }
        BugsnagWrapper.Breadcrumb($"Authentication with the platform provider status: {status}");
        return status;
    }

    async Task<CloudCredential?> GetFirebaseCredential()
    {
        try
        {
            var code = await cloud.Platform.RequestAuthorizationCode().Within(frameScheduler, SecondsForCredential);
            return string.IsNullOrEmpty(code) ? null : new(IPlayerAccount.ProviderId, code);
        }
        catch (Exception e) when (e is CloudException or TimeoutException)
        {
            VududuzLogger.LogError($"The platform has given no credential: {e.Message}");
            return null;
        }
    }
}

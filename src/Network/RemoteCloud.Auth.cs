using Infrastructure.Cloud;
using Infrastructure.Device;

namespace Network;

/// The part that signs players in to a server. Accounts there are names with passwords.
public sealed partial class RemoteCloud : ICloudAuth, IPlayerAccount
{
    string? verifiedName;
    SignInResponse? previous;

    public event Action? StateChanged;
    public event Action? PasswordChanged;

    public CloudUser? CurrentUser { get; private set; }
    public string? DisplayName => (CurrentUser == null ? null : token.Current?.Name) ?? verifiedName;
    public bool AsksForPassword => true;

    public async Task SignInAnonymously() => StoreSignIn(await Ask<SignInResponse>(nameof(IServerRequests.SignUp)));

    public async Task<CloudUser> SignIn(CloudCredential credential)
    {
        var signInResponse = await RequestSignIn<SignInResponse>(nameof(IServerRequests.SignIn), credential);
        DeviceSettings.Store.SetString(ISaveOwners.GuestSetting, signInResponse.UserId);
        DeviceSettings.Store.SaveNow();
        return StoreSignIn(signInResponse)!;
    }

    /// Undoes the last sign-in, even if the connection has broken since. If the previous account no longer exists, nobody is signed in.
    public async Task ReturnToPreviousUser()
    {
        var last = previous;
        if (last != null && await Find(last) is { } known) StoreSignIn(known with { Token = last.Token });
        else
        {
            SignOut();
            token.Keep(last);
        }
        previous = null;
        EndPastTokens();
    }

    public Task<string> FindOwner(CloudCredential credential) => Ask<string>(nameof(IServerRequests.FindOwner), credential);

    public async Task<CloudUser> Link(CloudCredential credential) => StoreSignIn(await Ask<SignInResponse>(nameof(IServerRequests.Link), credential))!;

    public async Task<CloudUser> Unlink(string providerId) => StoreSignIn(await Ask<SignInResponse>(nameof(IServerRequests.Unlink), providerId))!;

    public async Task Reload()
    {
        var requester = token.Current;
        try { StoreSignIn(await Ask<SignInResponse?>(nameof(IServerRequests.Reload))); }
        catch (CloudException e) when (e.Code == CloudException.ObjectNotFound && requester != null) { NoteDeletion(requester.UserId); }
    }

    public void SignOut()
    {
        serverConnection.Post(nameof(IServerRequests.SignOut), 0);
        Leave();
    }

    public async Task DeleteAccount()
    {
        var deleted = token.Current;
        await Ask<bool>(nameof(IServerRequests.DeleteAccount));
        Leave();
        if (deleted != null) token.Forget(deleted);
    }

    public Task<SignInStatus> SignInSilently() => RunNextFrame(async () =>
    {
        await serverConnection.FirstTry;
        return DisplayName == null ? SignInStatus.Canceled : SignInStatus.Success;
    });

    /// Always empty: a server doesn't tell the names of other players.
    public Task<IReadOnlyList<string>> KnownNames() => RunNextFrame(() => Task.FromResult<IReadOnlyList<string>>([]));

    public async Task<SignInStatus> SignIn(string name, string? password = null)
    {
        name = name.Trim();
        if (name.Length is 0 or > IPlayerAccount.MaxNameLength || string.IsNullOrEmpty(password)) return SignInStatus.InternalError;
        if (!await Ask<bool>(nameof(IServerRequests.ProveName), name, password)) return SignInStatus.WrongPassword;
        verifiedName = name;
        return SignInStatus.Success;
    }

    public Task<string?> RequestAuthorizationCode() => Ask<string?>(nameof(IServerRequests.IssueCode));

    async Task<SignInResponse?> Find(SignInResponse last)
    {
        try { return await RequestSignIn<SignInResponse?>(nameof(IServerRequests.Resume), last.UserId, last.Token); }
        catch (CloudException e) when (e.Code == CloudException.ObjectNotFound)
        {
            NoteDeletion(last.UserId);
            return null;
        }
        catch (CloudException) when (!serverConnection.IsOpen) { return last; }      // the sign-in is repeated when the connection is back
    }

    /// Sends a request that changes who is signed in. If it times out, the server is told who is really signed in, so that a late answer has no effect.
    async Task<T> RequestSignIn<T>(string question, params object?[] arguments)
    {
        try { return await Ask<T>(question, arguments); }
        catch (CloudException e) when (e.Code == CloudException.Unavailable)
        {
            if (CurrentUser != null && token.Current is { } own) serverConnection.Post(nameof(IServerRequests.Resume), 0, own.UserId, own.Token);
            else serverConnection.Post(nameof(IServerRequests.SignOut), 0);
            throw;
        }
    }

    /// If the game was closed while the player was still choosing an account, returns to the one stored on this device, or to none.
    void ReturnToRememberedUser()
    {
        var remembered = DeviceSettings.Store.GetString(ISaveOwners.LastUserSetting);
        if (token.Current is not { } last || last.UserId == remembered) return;
        if (token.Past.LastOrDefault(known => known.UserId == remembered) is { } owner) token.Keep(owner);
        else if (remembered == "" && last.UserId == DeviceSettings.Store.GetString(ISaveOwners.GuestSetting)) token.Keep(null);
    }

    /// Called when the account was deleted from another device. The local kingdom continues with a new account.
    void NoteDeletion(string userId)
    {
        ISaveOwners.NoteDeletion(userId);
        SetUser(null);
    }

    /// Called when the server no longer accepts this device's login. If no name is linked to the account, nobody could sign in to it again, so the local
    /// kingdom is released for a new account, which is created immediately with isPlaying. If there is a name, its password was changed.
    async Task ReleaseLostSave(bool isPlaying = false)
    {
        try
        {
            var isFromAnotherWorld = previous != null && previous.UserId == DeviceSettings.Store.GetString(ISaveOwners.DeletedUserSetting);
            if (isFromAnotherWorld && await Find(previous!) is { } known)      // the server had another world for a while
            {
                StoreSignIn(known with { Token = previous!.Token });
                return;
            }
            if (lastSaveOwner() is not { } owner) return;
            var hasName = await Ask<bool>(nameof(IServerRequests.HasName), owner);
            if (CurrentUser != null) return;
            if (hasName)
            {
                if (isPlaying) PasswordChanged?.Invoke();
                return;
            }
            NoteLostName();
            NoteDeletion(owner);
            if (isPlaying) await SignInAnonymously();
        }
        catch (CloudException) { }                                // the check is repeated at the next start
    }

    /// Remembers the kingdom's name, which the server no longer knows, so that the next start tells the player.
    void NoteLostName()
    {
        if (token.Current?.Name is { } name) DeviceSettings.Store.SetString(ISaveOwners.LostNameSetting, name);
    }

    void Leave()
    {
        StoreSignIn(null);
        (verifiedName, previous) = (null, null);
        EndPastTokens();
    }

    /// Stores the user of a successful sign-in and returns him. Keeps the old token if the response has no new one. With null, nobody is signed in any more.
    CloudUser? StoreSignIn(SignInResponse? signIn)
    {
        if (signIn != null && signIn.Token == null && token.Current?.UserId == signIn.UserId)
            signIn = signIn with { Token = token.Current.Token };
        if (token.Current?.UserId != signIn?.UserId) previous = token.Current;
        token.Keep(signIn);
        return SetUser(signIn);
    }

    /// Invalidates the tokens of former sign-ins on the server. Tokens that the server doesn't confirm are sent again later. The token of the previous user
    /// is kept, since the last sign-in can still be undone.
    async void EndPastTokens()
    {
        try
        {
            foreach (var expired in token.Past.Where(known => known != previous).ToList())
            {
                if (await serverConnection.Ask<bool>(nameof(IServerRequests.EndToken), expired.UserId, expired.Token)) token.Forget(expired);
            }
        }
        catch (CloudException) { }
    }

    CloudUser? SetUser(SignInResponse? signIn)
    {
        var isOther = signIn?.UserId != CurrentUser?.UserId;
        CurrentUser = signIn?.ToUser();
        if (isOther) StateChanged?.Invoke();
        return CurrentUser;
    }
}

using Infrastructure.Cloud;
using Infrastructure.Device;

namespace Network;

/// Who is signed in. A platform's account is a name with a password here.
public sealed partial class RemoteCloud : ICloudAuth, IPlatformAccount
{
    string? provenName;
    SignInResponse? previous;

    public event Action? StateChanged;

    public CloudUser? CurrentUser { get; private set; }
    public string? DisplayName => (CurrentUser == null ? null : token.Current?.Name) ?? provenName;
    public bool AsksForPassword => true;

    public async Task SignInAnonymously() => Admit(await Ask<SignInResponse>(nameof(IServerRequests.SignUp)));

    public async Task<CloudUser> SignIn(CloudCredential credential)
    {
        var signInResponse = await AskToEnter<SignInResponse>(nameof(IServerRequests.SignIn), credential);
        DeviceSettings.Store.SetString(ISaveOwners.GuestSetting, signInResponse.UserId);
        DeviceSettings.Store.SaveNow();
        return Admit(signInResponse)!;
    }

    /// Also when the line has broken since. Whose account is gone is nobody again.
    public async Task ReturnToPreviousUser()
    {
        var last = previous;
        if (last != null && await Find(last) is { } known) Admit(known with { Token = last.Token });
        else
        {
            SignOut();
            token.Keep(last);
        }
        previous = null;
        EndPastTokens();
    }

    public Task<string> FindOwner(CloudCredential credential) => Ask<string>(nameof(IServerRequests.FindOwner), credential);

    public async Task<CloudUser> Link(CloudCredential credential) => Admit(await Ask<SignInResponse>(nameof(IServerRequests.Link), credential))!;

    public async Task<CloudUser> Unlink(string providerId) => Admit(await Ask<SignInResponse>(nameof(IServerRequests.Unlink), providerId))!;

    public async Task Reload()
    {
        var asking = token.Current;
        try { Admit(await Ask<SignInResponse?>(nameof(IServerRequests.Reload))); }
        catch (CloudException e) when (e.Code == CloudException.ObjectNotFound && asking != null) { NoteDeletion(asking.UserId); }
    }

    public void SignOut()
    {
        serverConnection.Say(nameof(IServerRequests.SignOut), 0);
        Leave();
    }

    public async Task DeleteAccount()
    {
        var deleted = token.Current;
        await Ask<bool>(nameof(IServerRequests.DeleteAccount));
        Leave();
        if (deleted != null) token.Forget(deleted);
    }

    public Task<SignInStatus> SignInSilently() => Later(async () =>
    {
        await serverConnection.FirstTry;
        return DisplayName == null ? SignInStatus.Canceled : SignInStatus.Success;
    });

    /// Who else plays on the server is nobody's business.
    public Task<IReadOnlyList<string>> KnownNames() => Later(() => Task.FromResult<IReadOnlyList<string>>([]));

    public async Task<SignInStatus> SignIn(string name, string? password = null)
    {
        name = name.Trim();
        if (name.Length is 0 or > IPlatformAccount.LongestName || string.IsNullOrEmpty(password)) return SignInStatus.InternalError;
        if (!await Ask<bool>(nameof(IServerRequests.ProveName), name, password)) return SignInStatus.WrongPassword;
        provenName = name;
        return SignInStatus.Success;
    }

    public Task<string?> RequestAuthorizationCode() => Ask<string?>(nameof(IServerRequests.IssueCode));

    async Task<SignInResponse?> Find(SignInResponse last)
    {
        try { return await AskToEnter<SignInResponse?>(nameof(IServerRequests.Resume), last.UserId, last.Token); }
        catch (CloudException e) when (e.Code == CloudException.ObjectNotFound)
        {
            NoteDeletion(last.UserId);
            return null;
        }
        catch (CloudException) when (!serverConnection.IsOpen) { return last; }      // as at a start without the server, which is told when it is back
    }

    /// A change of users that the server gets to only when nobody waits for it any more changes nothing: it hears at once who really plays here.
    async Task<T> AskToEnter<T>(string question, params object?[] arguments)
    {
        try { return await Ask<T>(question, arguments); }
        catch (CloudException e) when (e.Code == CloudException.Unavailable)
        {
            if (CurrentUser != null && token.Current is { } own) serverConnection.Say(nameof(IServerRequests.Resume), 0, own.UserId, own.Token);
            else serverConnection.Say(nameof(IServerRequests.SignOut), 0);
            throw;
        }
    }

    /// Who left while it was open with which account the game goes on is again who the device remembers, or nobody.
    void ReturnToRememberedUser()
    {
        var remembered = DeviceSettings.Store.GetString(ISaveOwners.LastUserSetting);
        if (token.Current is not { } last || last.UserId == remembered) return;
        if (token.Past.LastOrDefault(known => known.UserId == remembered) is { } owner) token.Keep(owner);
        else if (remembered == "" && last.UserId == DeviceSettings.Store.GetString(ISaveOwners.GuestSetting)) token.Keep(null);
    }

    /// From another device: the kingdom on this one goes on with a new account.
    void NoteDeletion(string userId)
    {
        ISaveOwners.NoteDeletion(userId);
        Become(null);
    }

    /// The server may have lost the account, or this device its token. If no name leads to it, nobody could ever sign in again,
    /// and the kingdom goes on as after a deletion.
    async Task ReleaseLostSave()
    {
        try
        {
            if (lastSaveOwner() is { } owner && !await Ask<bool>(nameof(IServerRequests.HasName), owner) && CurrentUser == null) NoteDeletion(owner);
        }
        catch (CloudException) { }                                // the next start asks again
    }

    void Leave()
    {
        Admit(null);
        (provenName, previous) = (null, null);
        EndPastTokens();
    }

    /// A token that is told no second time stays.
    CloudUser? Admit(SignInResponse? admission)
    {
        if (admission != null && admission.Token == null && token.Current?.UserId == admission.UserId)
            admission = admission with { Token = token.Current.Token };
        if (token.Current?.UserId != admission?.UserId) previous = token.Current;
        token.Keep(admission);
        return Become(admission);
    }

    /// Each until the server has heard of it, perhaps only tomorrow. The last sign-in may still be taken back.
    async void EndPastTokens()
    {
        try
        {
            foreach (var over in token.Past.Where(known => known != previous).ToList())
            {
                if (await serverConnection.Ask<bool>(nameof(IServerRequests.EndToken), over.UserId, over.Token)) token.Forget(over);
            }
        }
        catch (CloudException) { }
    }

    CloudUser? Become(SignInResponse? admission)
    {
        var isOther = admission?.UserId != CurrentUser?.UserId;
        CurrentUser = admission?.ToUser();
        if (isOther) StateChanged?.Invoke();
        return CurrentUser;
    }
}

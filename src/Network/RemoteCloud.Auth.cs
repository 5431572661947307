using Infrastructure.Cloud;
using Infrastructure.Device;

namespace Network;

/// Who is signed in. A platform's account is a name with a password here.
public sealed partial class RemoteCloud : ICloudAuth, IPlatformAccount
{
    string? provenName;
    Admission? previous;

    public event Action? StateChanged;

    public CloudUser? CurrentUser { get; private set; }
    public string? DisplayName => (CurrentUser == null ? null : token.Admission?.Name) ?? provenName;
    public bool AsksForPassword => true;

    public async Task SignInAnonymously() => Admit(await Ask<Admission>(nameof(IQuestions.SignUp)));

    public async Task<CloudUser> SignIn(CloudCredential credential)
    {
        var admission = await AskToEnter<Admission>(nameof(IQuestions.SignIn), credential);
        DeviceSettings.Store.SetString(ISaveOwners.GuestSetting, admission.UserId);
        DeviceSettings.Store.SaveNow();
        return Admit(admission)!;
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

    public Task<string> FindOwner(CloudCredential credential) => Ask<string>(nameof(IQuestions.FindOwner), credential);

    public async Task<CloudUser> Link(CloudCredential credential) => Admit(await Ask<Admission>(nameof(IQuestions.Link), credential))!;

    public async Task<CloudUser> Unlink(string providerId) => Admit(await Ask<Admission>(nameof(IQuestions.Unlink), providerId))!;

    public async Task Reload()
    {
        var asking = token.Admission;
        try { Admit(await Ask<Admission?>(nameof(IQuestions.Reload))); }
        catch (CloudException e) when (e.Code == CloudException.ObjectNotFound && asking != null) { NoteDeletion(asking.UserId); }
    }

    public void SignOut()
    {
        line.Say(nameof(IQuestions.SignOut), 0);
        Leave();
    }

    public async Task DeleteAccount()
    {
        var deleted = token.Admission;
        await Ask<bool>(nameof(IQuestions.DeleteAccount));
        Leave();
        if (deleted != null) token.Forget(deleted);
    }

    public Task<SignInStatus> SignInSilently() => Later(async () =>
    {
        await line.FirstTry;
        return DisplayName == null ? SignInStatus.Canceled : SignInStatus.Success;
    });

    /// Who else plays on the server is nobody's business.
    public Task<IReadOnlyList<string>> KnownNames() => Later(() => Task.FromResult<IReadOnlyList<string>>([]));

    public async Task<SignInStatus> SignIn(string name, string? password = null)
    {
        name = name.Trim();
        if (name.Length is 0 or > IPlatformAccount.LongestName || string.IsNullOrEmpty(password)) return SignInStatus.InternalError;
        if (!await Ask<bool>(nameof(IQuestions.ProveName), name, password)) return SignInStatus.WrongPassword;
        provenName = name;
        return SignInStatus.Success;
    }

    public Task<string?> RequestAuthorizationCode() => Ask<string?>(nameof(IQuestions.IssueCode));

    async Task<Admission?> Find(Admission last)
    {
        try { return await AskToEnter<Admission?>(nameof(IQuestions.Resume), last.UserId, last.Token); }
        catch (CloudException e) when (e.Code == CloudException.ObjectNotFound)
        {
            NoteDeletion(last.UserId);
            return null;
        }
    }

    /// A change of users that the server gets to only when nobody waits for it any more changes nothing: it hears at once who really plays here.
    async Task<T> AskToEnter<T>(string question, params object?[] arguments)
    {
        try { return await Ask<T>(question, arguments); }
        catch (CloudException e) when (e.Code == CloudException.Unavailable)
        {
            if (CurrentUser != null && token.Admission is { } own) line.Say(nameof(IQuestions.Resume), 0, own.UserId, own.Token);
            else line.Say(nameof(IQuestions.SignOut), 0);
            throw;
        }
    }

    /// Who left while it was open with which account the game goes on is again who the device remembers, or nobody.
    void ReturnToRememberedUser()
    {
        var remembered = DeviceSettings.Store.GetString(ISaveOwners.LastUserSetting);
        if (token.Admission is not { } last || last.UserId == remembered) return;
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
            if (lastSaveOwner() is { } owner && !await Ask<bool>(nameof(IQuestions.HasName), owner) && CurrentUser == null) NoteDeletion(owner);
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
    CloudUser? Admit(Admission? admission)
    {
        if (admission != null && admission.Token == null && token.Admission?.UserId == admission.UserId)
            admission = admission with { Token = token.Admission.Token };
        if (token.Admission?.UserId != admission?.UserId) previous = token.Admission;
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
                if (await line.Ask<bool>(nameof(IQuestions.EndToken), over.UserId, over.Token)) token.Forget(over);
            }
        }
        catch (CloudException) { }
    }

    CloudUser? Become(Admission? admission)
    {
        var isOther = admission?.UserId != CurrentUser?.UserId;
        CurrentUser = admission?.ToUser();
        if (isOther) StateChanged?.Invoke();
        return CurrentUser;
    }
}

using Infrastructure.Cloud;

namespace Network;

/// Who is signed in. A platform's account is a name with a password here.
public sealed partial class RemoteCloud : ICloudAuth, IPlatformAccount
{
    string? provenName;

    public event Action? StateChanged;

    public CloudUser? CurrentUser { get; private set; }
    public string? DisplayName => provenName ?? (CurrentUser == null ? null : token.Admission?.Name);
    public bool AsksForPassword => true;

    public async Task SignInAnonymously() => Admit(await Ask<Admission>(nameof(IQuestions.SignUp)));

    public async Task<CloudUser> SignIn(CloudCredential credential) => Admit(await Ask<Admission>(nameof(IQuestions.SignIn), credential))!;

    public async Task ReturnToPreviousUser() => Admit(await Ask<Admission?>(nameof(IQuestions.ReturnToPreviousUser)));

    public Task<string> FindOwner(CloudCredential credential) => Ask<string>(nameof(IQuestions.FindOwner), credential);

    public async Task<CloudUser> Link(CloudCredential credential) => Admit(await Ask<Admission>(nameof(IQuestions.Link), credential))!;

    public async Task<CloudUser> Unlink(string providerId) => Admit(await Ask<Admission>(nameof(IQuestions.Unlink), providerId))!;

    public async Task Reload() => Admit(await Ask<Admission?>(nameof(IQuestions.Reload)));

    /// The server forgets the token as soon as it hears of it.
    public void SignOut()
    {
        if (token.Admission?.Token is { } old) line.Say(nameof(IQuestions.SignOut), 0, old);
        provenName = null;
        Admit(null);
    }

    public async Task DeleteAccount()
    {
        await Ask<bool>(nameof(IQuestions.DeleteAccount));
        provenName = null;
        Admit(null);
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

    /// A token that is told no second time stays.
    CloudUser? Admit(Admission? admission)
    {
        if (admission != null && admission.Token == null && token.Admission?.UserId == admission.UserId) admission = admission with { Token = token.Admission.Token };
        token.Keep(admission);
        return Become(admission);
    }

    CloudUser? Become(Admission? admission)
    {
        var isOther = admission?.UserId != CurrentUser?.UserId;
        CurrentUser = admission?.ToUser();
        if (isOther) StateChanged?.Invoke();
        return CurrentUser;
    }
}

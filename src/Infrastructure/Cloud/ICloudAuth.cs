namespace Infrastructure.Cloud;

/// Who plays at this device.
public interface ICloudAuth
{
    /// Another user is signed in, or none.
    event Action? StateChanged;

    CloudUser? CurrentUser { get; }

    Task SignInAnonymously();
    /// As the user to whom the credential belongs; where there is none, as a new one.
    Task<CloudUser> SignIn(CloudCredential credential);
    /// Takes the last sign-in back.
    Task ReturnToPreviousUser();
    /// To whom the credential would sign in. Who is signed in stays so.
    Task<string> FindOwner(CloudCredential credential);
    Task<CloudUser> Link(CloudCredential credential);
    Task<CloudUser> Unlink(string providerId);
    /// Learns what other devices have linked or unlinked. If one has deleted the account, nobody is signed in any more.
    Task Reload();
    void SignOut();
    /// Nothing of the user stays, not even old versions of the save. Signs out.
    Task DeleteAccount();
}

public sealed record CloudUser(string UserId, IReadOnlyList<string> Providers);

/// Proves once that somebody holds an account of the provider.
public sealed record CloudCredential(string Provider, string Code)
{
    /// Logs may tell of it, but not the code.
    public override string ToString() => Provider;
}

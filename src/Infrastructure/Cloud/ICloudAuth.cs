namespace Infrastructure.Cloud;

/// Signs players in and out, and links accounts.
public interface ICloudAuth
{
    /// Raised when a different user has signed in to the online services on this device, or when the user has signed out.
    event Action? StateChanged;

    /// Raised when the player has been signed out because the password was changed on another device.
    event Action? PasswordChanged;

    CloudUser? CurrentUser { get; }

    Task SignInAnonymously();
    /// Signs in the user to whom the credential belongs, or creates a new one.
    Task<CloudUser> SignIn(CloudCredential credential);
    /// Signs in the user who was signed in before the last sign-in. Only signs out if there is none.
    Task ReturnToPreviousUser();
    /// The id of the user whom the credential would sign in. Doesn't change who is signed in.
    Task<string> FindOwner(CloudCredential credential);
    Task<CloudUser> Link(CloudCredential credential);
    Task<CloudUser> Unlink(string providerId);
    /// Reads the account again, since other devices may have linked or unlinked it. Signs out if one has deleted it.
    Task Reload();
    void SignOut();
    /// Deletes the account with all its data, even old versions of the save, and signs out.
    Task DeleteAccount();
}

public sealed record CloudUser(string UserId, IReadOnlyList<string> Providers);

/// A one-time proof that the player owns an account of this provider.
public sealed record CloudCredential(string Provider, string Code)
{
    /// The credential's text for logs, which leaves out its code.
    public override string ToString() => Provider;
}

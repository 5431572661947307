namespace Infrastructure.Cloud;

/// The account name by which a player is known on several devices.
public interface IPlayerAccount
{
    const string ProviderId = "thornvale.id";
    const int MaxNameLength = 20, MinPasswordLength = 8, MaxPasswordLength = 64;

    /// The account's name. Null while nobody is signed in.
    string? DisplayName { get; }

    /// Signs in, without a dialog, to the account that was used last among those linked to a kingdom.
    Task<SignInStatus> SignInSilently();
    /// The account names that are known on this device, last used first.
    Task<IReadOnlyList<string>> KnownNames();
    /// True if names are protected by passwords: on a server, where others could take the same name.
    bool AsksForPassword { get; }
    /// Signs in with a known or a new name. A new name is protected by this password.
    Task<SignInStatus> SignIn(string name, string? password = null);
    /// A code with which the backend can check who is signed in to this account. Valid once, and for a minute. Null while nobody is signed in.
    Task<string?> RequestAuthorizationCode();
}

public enum SignInStatus { Success, InternalError, Canceled, WrongPassword }

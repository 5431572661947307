namespace Infrastructure.Cloud;

/// The name under which somebody is known beyond one device.
public interface IPlatformAccount
{
    const string ProviderId = "thornvale.id";
    const int LongestName = 20, ShortestPassword = 8, LongestPassword = 64;

    /// Null while nobody is signed in.
    string? DisplayName { get; }

    /// Under the last name that leads to a kingdom.
    Task<SignInStatus> SignInSilently();
    /// The last one used comes first.
    Task<IReadOnlyList<string>> KnownNames();
    /// Where others can take the name, too.
    bool AsksForPassword { get; }
    /// Under a known name or a new one, which is taken with this password.
    Task<SignInStatus> SignIn(string name, string? password = null);
    /// Holds once, and for a minute.
    Task<string?> RequestAuthorizationCode();
}

public enum SignInStatus { Success, InternalError, Canceled, WrongPassword }

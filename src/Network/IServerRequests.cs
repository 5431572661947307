using Infrastructure.Cloud;

namespace Network;

/// Requests from a game to its server. Each is answered over the same connection under its number, after all events that it has caused.
public interface IServerRequests
{
    /// Creates a new account. Answered with a SignInResponse.
    Task SignUp(int requestId);
    Task Resume(int requestId, string userId, RedactedText token);
    Task SignIn(int requestId, CloudCredential credential);

    /// Checks the password of an account name. The answer is true if it is right. A name that is still free is reserved with this password.
    Task ProveName(int requestId, string name, RedactedText password);
    Task IssueCode(int requestId);
    Task FindOwner(int requestId, CloudCredential credential);
    Task Link(int requestId, CloudCredential credential);
    Task Unlink(int requestId, string providerId);
    Task Reload(int requestId);
    Task SignOut(int requestId);

    /// Makes a login token invalid. The server answers the request with true if the user has an account there.
    Task EndToken(int requestId, string userId, RedactedText token);
    Task DeleteAccount(int requestId);

    /// Answers whether a name is linked to this user, since without a token that is the only way to sign in.
    Task HasName(int requestId, string userId);

    Task Call(int requestId, string function, string parameters);
    Task FetchRemoteValues(int requestId);
    Task Read(int requestId, DatabaseQuery query);
    Task Write(int requestId, string path, bool value);

    /// Starts a query whose changes are sent under this number until it is cancelled.
    Task Listen(int listener, DatabaseQuery query);
    Task Forget(int listener);
}

/// Messages from a server to a game.
public interface IClientCallbacks
{
    Task Answer(int requestId, object? answer);
    Task Refuse(int requestId, int code, string message);

    Task Tell(int listener, string? json);
    /// Sends a listener's changed value, as a difference for lists. See JsonListDiff.
    Task Change(int listener, string change);
    Task Deny(int listener, int code, string message);

    /// Sends the server's time to the game: first of all after connecting, and then regularly.
    Task TellTime(long timestamp);
}

/// The signed-in user and his linked name. The token is included only when it is new.
public sealed record SignInResponse(string UserId, string? Name, string? Token = null)
{
    public override string ToString() => UserId;

    public CloudUser ToUser() => new(UserId, Name == null ? [] : [IPlayerAccount.ProviderId]);
}

/// URL paths on a server. Files have a path of their own, so that a large save doesn't delay other requests.
public static class ServerRoutes
{
    public const string Hub = "/world", Files = "/files", Health = "/pulse";

    /// The HTTP header with a file's metadata, as JSON in base 64.
    public const string Metadata = "Thornvale-Metadata";

    public const int BusyStatusCode = 429;
}

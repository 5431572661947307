using Infrastructure.Cloud;

namespace Network;

/// What a game may ask a server, one question after another.
/// The answer comes under the question's number, by the same way as all that the game listens to: so it is behind the events of its work.
public interface IServerRequests
{
    /// These answer with an Admission.
    Task SignUp(int question);
    Task Resume(int question, string userId, SecretText token);
    Task SignIn(int question, CloudCredential credential);

    /// Whether the password is that of the name. One that nobody has yet is taken with it.
    Task ProveName(int question, string name, SecretText password);
    Task IssueCode(int question);
    Task FindOwner(int question, CloudCredential credential);
    Task Link(int question, CloudCredential credential);
    Task Unlink(int question, string providerId);
    Task Reload(int question);
    Task SignOut(int question);

    /// Whoever has it may end it. Answers whether this is the world that it was for.
    Task EndToken(int question, string userId, SecretText token);
    Task DeleteAccount(int question);

    /// Whether a name leads to this user: without a token there is no other way.
    Task HasName(int question, string userId);

    Task Call(int question, string function, string parameters);
    Task FetchRemoteValues(int question);
    Task Read(int question, DatabaseQuery query);
    Task Write(int question, string path, bool value);

    /// From here on the game is told under this number, until it forgets it.
    Task Listen(int listener, DatabaseQuery query);
    Task Forget(int listener);
}

/// What a server tells a game.
public interface IClientCallbacks
{
    Task Answer(int question, object? answer);
    Task Refuse(int question, int code, string message);

    Task Tell(int listener, string? json);
    /// Only what is new of a list. See JsonListDiff.
    Task Change(int listener, string change);
    Task Deny(int listener, int code, string message);

    /// The world's time, before all else and then now and again.
    Task TellTime(long timestamp);
}

/// Who is signed in, and the name that is tied to them. A new token is told this once.
public sealed record SignInResponse(string UserId, string? Name, string? Token = null)
{
    public override string ToString() => UserId;

    public CloudUser ToUser() => new(UserId, Name == null ? [] : [IPlatformAccount.ProviderId]);
}

/// Where a server is to be found beneath its address. Files go beside the questions, so that a save holds up none.
public static class ServerEndpoints
{
    public const string Questions = "/world", Files = "/files", Pulse = "/pulse";

    /// The metadata of a file, in JSON and base 64.
    public const string Metadata = "Thornvale-Metadata";

    public const int BusyStatusCode = 429;
}

using Infrastructure.Cloud;

namespace Network;

/// What a game may ask a server. The answer comes under the question's number, by the same way as all that the game listens to: so it is behind the events of its work.
public interface IQuestions
{
    /// These answer with an Admission.
    void SignUp(int question);
    void Resume(int question, string userId, string token);
    void SignIn(int question, CloudCredential credential);

    /// Whether the password is that of the name. One that nobody has yet is taken with it.
    Task ProveName(int question, string name, string password);
    void IssueCode(int question);
    void FindOwner(int question, CloudCredential credential);
    void Link(int question, CloudCredential credential);
    void Unlink(int question, string providerId);
    void Reload(int question);
    void SignOut(int question);

    /// Whoever has it may end it. Answers whether this is the world that it was for.
    void EndToken(int question, string userId, string token);
    void DeleteAccount(int question);

    void Call(int question, string function, string parameters);
    void FetchRemoteValues(int question);
    void Read(int question, DatabaseQuery query);
    void Write(int question, string path, bool value);

    /// From here on the game is told under this number, until it forgets it.
    void Listen(int listener, DatabaseQuery query);
    void Forget(int listener);
}

/// What a server tells a game.
public interface IAnswers
{
    Task Answer(int question, object? answer);
    Task Refuse(int question, int code, string message);

    Task Tell(int listener, string? json);
    /// Only what is new of a list. See ListChange.
    Task Change(int listener, string change);
    Task Deny(int listener, int code, string message);

    /// The world's time, before all else and then now and again.
    Task TellTime(long timestamp);
}

/// Who is signed in, and the name that is tied to them. A new token is told this once.
public sealed record Admission(string UserId, string? Name, string? Token = null)
{
    public CloudUser ToUser() => new(UserId, Name == null ? [] : [IPlatformAccount.ProviderId]);
}

/// Where a server is to be found beneath its address. Files go beside the questions, so that a save holds up none.
public static class Doors
{
    public const string Questions = "/world", Files = "/files", Pulse = "/pulse";

    /// The metadata of a file, in JSON and base 64.
    public const string Metadata = "Thornvale-Metadata";

    public const int CodeOfBusy = 429;
}

using Infrastructure.Clocks;

namespace Game.Cloud;

/// How things stand with the backend, for those who need not know its manager.
public interface IFirebaseStateProvider
{
    /// The login has succeeded once in this run.
    bool IsLoggedIn { get; }
    bool IsDependencyCheckOk { get; }
    bool IsConnectedToInternet { get; }
    FirebaseStates State { get; }
    string? UserId { get; }
    ITimeProvider TimeProvider { get; }
}

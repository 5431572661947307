using Infrastructure.Clocks;

namespace Game.Cloud;

/// The state of the backend, for services that don't need FirebaseManager itself.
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

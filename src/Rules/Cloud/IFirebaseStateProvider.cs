using Infrastructure.Clocks;

namespace Game.Cloud;

/// The state of the backend connection, for services that don't need FirebaseManager itself.
public interface IFirebaseStateProvider
{
    /// True if the login has succeeded once since the game was started.
    bool IsLoggedIn { get; }
    bool IsDependencyCheckOk { get; }
    bool IsConnectedToInternet { get; }
    FirebaseStates State { get; }
    string? UserId { get; }
    ITimeProvider TimeProvider { get; }
}

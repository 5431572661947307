/*
 * Holds the connection state that FirebaseManager writes and other services read through the
 * interface. The setters are internal, and IsConnectedToInternet is asked anew at each access
 * instead of being stored.
 */
using Infrastructure.Clocks;

namespace Game.Cloud;

/// The state of the backend connection. Only FirebaseManager changes it.
public sealed class FirebaseStateProvider(IInternetConnectionManager connection, ITimeProvider timeProvider) : IFirebaseStateProvider
{
    public bool IsLoggedIn { get; internal set; }
    public bool IsDependencyCheckOk { get; internal set; }
    public bool IsConnectedToInternet => connection.IsConnectedToInternet;
    public FirebaseStates State { get; internal set; }
    public string? UserId { get; internal set; }
    public ITimeProvider TimeProvider => timeProvider;
}

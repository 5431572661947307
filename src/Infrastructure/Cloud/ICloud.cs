namespace Infrastructure.Cloud;

/// All that a game sees of the online world. Only plain values cross here, and every answer comes a turn after its question at the earliest.
/// What fails throws a CloudException.
public interface ICloud
{
    event Action? ReachabilityChanged;

    ICloudAuth Auth { get; }
    ICallableFunctions Functions { get; }
    IRealtimeDatabase Database { get; }
    IObjectStorage Storage { get; }
    IRemoteConfig RemoteConfig { get; }
    IPushMessaging Messaging { get; }
    IPlatformAccount Platform { get; }
    NetworkReachability Reachability { get; }

    /// Before anything else is asked. When it is available, the user of the last run is signed in again.
    Task<DependencyStatus> CheckDependencies();
    Task FixDependencies();
    /// Whether a small request to this address succeeds.
    Task<bool> Reaches(string address);
    /// Waits for what is on its way, and for what that leads to. Once only, at the end.
    /// <param name="goOn">Does what the answers have posted.</param>
    void Finish(TimeSpan limit, Action goOn) { }
}

public enum DependencyStatus { Available, Unavailable }

public enum NetworkReachability { NotReachable, ReachableViaCarrierDataNetwork, ReachableViaLocalAreaNetwork }

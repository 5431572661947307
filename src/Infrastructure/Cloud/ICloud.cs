namespace Infrastructure.Cloud;

/// The client side of the online world. Only plain values are passed, and answers arrive in a later frame. Failures throw a CloudException.
public interface ICloud
{
    event Action? ReachabilityChanged;

    ICloudAuth Auth { get; }
    ICallableFunctions Functions { get; }
    IRealtimeDatabase Database { get; }
    IObjectStorage Storage { get; }
    IRemoteConfig RemoteConfig { get; }
    IPushMessaging Messaging { get; }
    IPlayerAccount Platform { get; }
    NetworkReachability Reachability { get; }

    /// Connects to the cloud. Must be called first. If the cloud is available, signs in the user of the last run again.
    Task<DependencyStatus> CheckDependencies();
    Task FixDependencies();
    /// True if a small request to this address succeeds.
    Task<bool> CanReach(string address);
    /// Waits for running requests, and for those that follow from them. Called once, when the game ends.
    /// <param name="whileWaiting">Runs the work that the answers have posted.</param>
    void Finish(TimeSpan limit, Action whileWaiting) { }
}

public enum DependencyStatus { Available, Unavailable }

public enum NetworkReachability { NotReachable, ReachableViaCarrierDataNetwork, ReachableViaLocalAreaNetwork }

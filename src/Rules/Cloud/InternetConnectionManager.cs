using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Cloud;

/// Monitors the connection. A lost network counts immediately, a restored one only after a successful request. A server that doesn't respond counts as no
/// connection.
public sealed class InternetConnectionManager(ICloud cloud, ITimeProvider clock,
    IFrameScheduler frameScheduler, IUpdateManager<IManagedUpdatable> updates, Application application)
    : IInternetConnectionManager, IInitializable, IManagedUpdatable, IDisposable
{
    const double INTERNET_CONNECTION_TEST_TIME = 60, REACHABILTY_POLLING_TIME_SECONDS = 5, LongestTestInSilence = 10;

    /// The server function that is called to test the connection. It needs no work on the server.
    const string Query = "v2-main-seasons-getStatusesConfigs";
    const int FramesBetweenLooks = 1200;

    static readonly string[] testAddresses =
        ["https://thornvale.example", "https://files.thornvale.example/status.txt", "https://wiki.thornvale.example", "https://survey.thornvale.example"];

    NetworkReachability lastReachability;
    DateTime lastTest;
    double lastPoll;
    int failedTests, lastBegun, lastReached;
    bool wasConnected = true, isSilent;

    public event Action? OnInternetConnectionChanged;

    public bool IsConnectedToInternet { get; private set; } = true;

    public void Initialize()
    {
        application.FocusChanged += OnFocusChanged;
        cloud.ReachabilityChanged += OnReachabilityChanged;
        updates.Register(this);
        RefreshConnectionStatusIfNeeded(force: true).Forget();
    }

    public void Dispose()
    {
        application.FocusChanged -= OnFocusChanged;
        cloud.ReachabilityChanged -= OnReachabilityChanged;
        updates.Unregister(this);
    }

    public void OnManagedUpdate()
    {
        if (frameScheduler.Frame % FramesBetweenLooks == 0) RefreshConnectionStatusIfNeeded().Forget();
        if (frameScheduler.UnscaledTime - lastPoll <= REACHABILTY_POLLING_TIME_SECONDS) return;
        lastPoll = frameScheduler.UnscaledTime;
        if (cloud.Reachability != lastReachability) RefreshConnectionStatusIfNeeded().Forget();
    }

    public async Task<bool> RefreshConnectionStatusIfNeeded(bool force = false)
    {
        var hasChanged = cloud.Reachability != lastReachability;
        if (hasChanged && cloud.Reachability == NetworkReachability.NotReachable) UpdateReachability();
        else if (force || hasChanged || Math.Abs((clock.Now - lastTest).TotalSeconds) > INTERNET_CONNECTION_TEST_TIME) await Test();
        return IsConnectedToInternet;
    }

    public void ReportNoResponse()
    {
        if (!IsConnectedToInternet) return;
        (IsConnectedToInternet, isSilent) = (false, true);
        Test().Forget();                                          // listeners are notified only if the server doesn't respond to this test either
    }

    void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus) RefreshConnectionStatusIfNeeded().Forget();
    }

    void OnReachabilityChanged() => RefreshConnectionStatusIfNeeded().Forget();

    void UpdateReachability()
    {
        lastReachability = cloud.Reachability;
        if (lastReachability == NetworkReachability.NotReachable) IsConnectedToInternet = false;
        NotifyChanged();
    }

    async Task Test()
    {
        lastTest = clock.Now;
        var number = ++lastBegun;
        var isReached = await Succeeds(cloud.CanReach(testAddresses[failedTests % testAddresses.Length])) && (!isSilent || await Succeeds(DoesServerRespond()))
            && cloud.Reachability != NetworkReachability.NotReachable;      // the network may have been lost since the request
        if (isReached) (isSilent, lastReached) = (false, Math.Max(lastReached, number));
        else failedTests++;
        if (number < lastReached) return;                         // a later test has already succeeded
        lastReachability = cloud.Reachability;
        IsConnectedToInternet = isReached;
        if (isReached != wasConnected) NotifyChanged();
    }

    void NotifyChanged()
    {
        wasConnected = IsConnectedToInternet;
        OnInternetConnectionChanged?.Invoke();
    }

    /// Waits for the result of a connection test. The timeout is shorter if the server hasn't responded for long. Called every minute, so it allocates
    /// nothing if the result is already there.
    async Task<bool> Succeeds(Task<bool> request) =>
        (request.IsCompleted || await request.EndsWithin(frameScheduler, isSilent ? LongestTestInSilence : TaskTimeoutExtensions.DefaultSeconds))
            && request is { IsCompletedSuccessfully: true, Result: true };

    /// True if the server responds, even with an error.
    async Task<bool> DoesServerRespond()
    {
        try { await cloud.Functions.Call(Query, "{}"); }
        catch (CloudException e) when (e.Code != CloudException.Unavailable) { }
        return true;
    }
}

using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Cloud;

/// Believes at once that the network is gone, but that it is back only after a request has succeeded.
public sealed class InternetConnectionManager(ICloud cloud, ITimeProvider clock, IFrames frames, IUpdateManager<IManagedUpdatable> updates, Application application)
    : IInternetConnectionManager, IInitializable, IManagedUpdatable, IDisposable
{
    const double INTERNET_CONNECTION_TEST_TIME = 60, REACHABILTY_POLLING_TIME_SECONDS = 5;
    const int FramesBetweenLooks = 1200;

    static readonly string[] testAddresses =
        ["https://thornvale.example", "https://files.thornvale.example/status.txt", "https://wiki.thornvale.example", "https://survey.thornvale.example"];

    NetworkReachability lastReachability;
    DateTime lastTest;
    double lastPoll;
    int failedTests;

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
        if (frames.Frame % FramesBetweenLooks == 0) RefreshConnectionStatusIfNeeded().Forget();
        if (frames.UnscaledTime - lastPoll <= REACHABILTY_POLLING_TIME_SECONDS) return;
        lastPoll = frames.UnscaledTime;
        if (cloud.Reachability != lastReachability) TakeReachability();
    }

    public async Task<bool> RefreshConnectionStatusIfNeeded(bool force = false)
    {
        var hasChanged = cloud.Reachability != lastReachability;
        if (hasChanged && cloud.Reachability == NetworkReachability.NotReachable) TakeReachability();
        else if (force || hasChanged || Math.Abs((clock.Now - lastTest).TotalSeconds) > INTERNET_CONNECTION_TEST_TIME) await Test();
        return IsConnectedToInternet;
    }

    void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus) RefreshConnectionStatusIfNeeded().Forget();
    }

    void OnReachabilityChanged() => RefreshConnectionStatusIfNeeded().Forget();

    void TakeReachability()
    {
        lastReachability = cloud.Reachability;
        if (lastReachability == NetworkReachability.NotReachable) IsConnectedToInternet = false;
        OnInternetConnectionChanged?.Invoke();
    }

    async Task Test()
    {
        lastTest = clock.Now;
        var request = cloud.Reaches(testAddresses[failedTests % testAddresses.Length]);
        var isReached = await request.EndsWithin(frames, Patience.UsualSeconds) && request is { IsCompletedSuccessfully: true, Result: true };
        if (!isReached) failedTests++;
        lastReachability = cloud.Reachability;
        if (isReached == IsConnectedToInternet) return;
        IsConnectedToInternet = isReached;
        OnInternetConnectionChanged?.Invoke();
    }
}

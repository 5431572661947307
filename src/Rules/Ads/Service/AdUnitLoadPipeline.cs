using Infrastructure.Clocks;
using Infrastructure.Waiting;

namespace Game.Ads.Service;

/// Loads the advertisements of one ad unit, one at a time. After a network error it soon tries again, up to a limit. After other errors, or when the limit is
/// reached, it pauses for a while.
public sealed class AdUnitLoadPipeline(string adUnitId, IAdsService service, MaxRewardedAdBridge bridge, ITimeProvider clock, IFrameScheduler frameScheduler)
{
    const int MAX_QUICK_LOAD_RETRIES = 4, QUICK_RETRY_BASE_DELAY_MS = 500, QUICK_RETRY_MAX_DELAY_MS = 2500;
    const int FAILED_LOAD_COOLDOWN_SECONDS = 30, LOAD_TIMEOUT_SECONDS = 30;
    const int MAX_ERROR_UNSPECIFIED = -1, MAX_ERROR_NETWORK = -1000, MAX_ERROR_NETWORK_TIMEOUT = -1001, MAX_ERROR_NO_NETWORK = -1009;

    readonly List<AdPlacement> subscribers = [];
    AdPlacement? requester;
    DateTime? lastFailedAttempt, loadStartedAt;
    bool isLoading;
    int consecutiveFailedAttempts;
    CancellationTokenSource? retry;

    public AdPlacement? ActiveShower { get; private set; }

    /// The advertising network that has delivered the last loaded advertisement, with the advertisement's id.
    public ServedAd LoadedAd { get; private set; }
    public string? LastFailureReason { get; private set; }
    public string? LastWaterfall { get; private set; }
    public string? LastAdapter { get; private set; }

    public bool IsAdReady => bridge.IsSdkInitialized && service.IsRewardedAdReady(adUnitId);
    public bool IsLoadInFlight => (isLoading || retry is not null) && !HasLoadTimedOut;

    /// True after several failed attempts in a row to load an advertisement. From then on, there is a pause after each failed attempt.
    public bool DidLoadFail => consecutiveFailedAttempts > MAX_QUICK_LOAD_RETRIES && !IsAdReady;
    public bool HasLoadError => !string.IsNullOrEmpty(LastFailureReason) && !IsAdReady;

    bool HasLoadTimedOut => loadStartedAt is { } start && !IsWithin(LOAD_TIMEOUT_SECONDS, start);

    public void Subscribe(AdPlacement placement)
    {
        if (!subscribers.Contains(placement)) subscribers.Add(placement);
    }

    /// Starts loading an advertisement for this place in the game, or for the last one if it is null. Does nothing if one is ready, being loaded or shown, or
    /// during the pause after a failed attempt.
    public void RequestLoad(AdPlacement? placement)
    {
        if (!bridge.IsSdkInitialized || ActiveShower is { IsShowing: true } || isLoading && !HasLoadTimedOut) return;
        if (DidLoadFail && lastFailedAttempt is { } failure && IsWithin(FAILED_LOAD_COOLDOWN_SECONDS, failure)) return;
        if (IsAdReady) return;
        (isLoading, loadStartedAt, requester) = (true, clock.Now, placement ?? requester);
        requester?.RaiseLoadStarted();
        service.LoadRewardedAd(adUnitId);
    }

    /// Starts loading an advertisement immediately, because the player has asked for it. Doesn't wait for the pause after a failed attempt.
    public void ForceReload(AdPlacement placement)
    {
        CancelPendingRetry();
        (consecutiveFailedAttempts, LastFailureReason, lastFailedAttempt) = (0, null, null);
        RequestLoad(placement);
    }

    public void NoteShowStarted(AdPlacement placement)
    {
        ActiveShower = placement;
        CancelPendingRetry();
    }

    public void NoteAdConsumed() => LoadedAd = default;
    public void NoteShowResolvedCleanly() => lastFailedAttempt = null;
    public void NoteShowFailed() => (lastFailedAttempt, isLoading) = (clock.Now, false);

    public void HandleAdLoaded(AdInfo? ad) => AdCallback.Guard("Loaded", "Loaded", adUnitId, () =>
    {
        CancelPendingRetry();
        (LastFailureReason, LastWaterfall, LastAdapter) = (null, null, null);
        (lastFailedAttempt, consecutiveFailedAttempts, isLoading, loadStartedAt) = (null, 0, false, null);
        LoadedAd = ServedAd.From(ad);
        requester?.RaiseLoaded();
        NotifyReadyStateChanged();
    });

    public void HandleAdLoadFailed(AdErrorInfo? error) => AdCallback.Guard("LoadFailed", "LoadFailed", adUnitId, () =>
    {
        (lastFailedAttempt, isLoading, loadStartedAt, LoadedAd) = (clock.Now, false, null, default);
        (LastFailureReason, LastWaterfall, LastAdapter) = (AdErrorInfo.Describe(error), error?.Waterfall, error?.LastAdapter);
        var willRetry = ShouldQuickRetry(error?.Code, consecutiveFailedAttempts);
        consecutiveFailedAttempts = willRetry ? consecutiveFailedAttempts + 1 : MAX_QUICK_LOAD_RETRIES + 1;
        requester?.RaiseLoadFailed(LastFailureReason, willRetry);
        if (willRetry) RetrySoon(consecutiveFailedAttempts).Forget();
        else NotifyReadyStateChanged();
    });

    /// Tells all placements of this ad unit that its advertisement has become ready or unavailable.
    public void NotifyReadyStateChanged()
    {
        foreach (var placement in subscribers.ToArray()) placement.RaiseReadyStateChanged();
    }

    /// True if fewer seconds have passed since the start. False if the clock was set back.
    bool IsWithin(int seconds, DateTime start) => (clock.Now - start).TotalSeconds is var passed && passed >= 0 && passed < seconds;

    static bool ShouldQuickRetry(int? code, int failures) => failures < MAX_QUICK_LOAD_RETRIES
        && code is null or MAX_ERROR_UNSPECIFIED or MAX_ERROR_NETWORK or MAX_ERROR_NETWORK_TIMEOUT or MAX_ERROR_NO_NETWORK;

    async Task RetrySoon(int attempt)
    {
        CancelPendingRetry();
        var cancellationSource = retry = new();
        await frameScheduler.Delay(Math.Min(QUICK_RETRY_BASE_DELAY_MS << (attempt - 1), QUICK_RETRY_MAX_DELAY_MS) / 1000.0, token: cancellationSource.Token);
        CancelPendingRetry();
        RequestLoad(requester);
    }

    void CancelPendingRetry()
    {
        retry?.Cancel();
        retry?.Dispose();
        retry = null;
    }
}

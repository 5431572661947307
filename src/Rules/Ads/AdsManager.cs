/*
 * Answers whether a placement's advertisement can be shown now, and passes load requests and
 * events between the game and the ads service. Initialize subscribes to connection and pause
 * events and starts the session when the local player is ready; Dispose undoes this. A placement
 * has two halves: an AdPlacement with its load pipeline, which Find creates on first use, and a
 * record in the player's saved data, which tells whether enough time has passed since the last
 * advertisement. Load queues requests until isReady is set. When an answer may have changed,
 * AdReadyChangedSignal lets listeners ask IsAdReady again.
 */
using Game.Ads.Log;
using Game.Ads.Recovery;
using Game.Ads.Service;
using Game.Analytics;
using Game.Cloud;
using Game.Players;
using Game.Shell;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Ads;

/// The game's access to the ads service. This part tells whether an advertisement is ready for each of the nine placements; other parts start the service and
/// show advertisements.
public sealed partial class AdsManager(
    IAdsService service, MaxRewardedAdBridge bridge, ILocalPlayerProvider players, IAnalyticsManager analytics, ITimeProvider clock,
    IFrameScheduler frameScheduler, IInternetConnectionManager connection, IABTests abTests, ISystemValues values, IProjectContextSignalBus signals,
    IRecentAdsLogger log, IPendingAdRewardStore pendingRewards, Application application, DisplayedAdRewards promised, ILowMemoryHandler? memory = null)
    : IAdsManager, IAdPlacementListener, IInitializable, IDisposable
{
    /// <summary>
    /// Compared with &gt; below: 7 - 1 = 6, so advertisements begin at day count 7. Without a
    /// player the comparison is false.
    /// </summary>
    const int LastDayWithoutAds = GameConsts.RewardedAd.MIN_PLAYING_DAYS_TO_ALLOW_ADS - 1;
    readonly CancellationTokenSource lifetime = new();
    readonly OrderedDictionary<string, string> unitOf = AppLovinAdUnits.BuildPlacementMap(service);
    /// <summary>
    /// Filled by Find on first use. GetAdLoadState and GetAdLoadError read it directly, so asking
    /// them creates no placement.
    /// </summary>
    readonly Dictionary<string, AdPlacement> placements = [];
    readonly HashSet<string> pendingLoadRequests = [], coolingDown = [];

    public bool AreAdsAllowed => abTests.ShouldAllowAds && (values.EnableEarlyAds || players.LocalPlayer?.daysSinceStartedPlaying > LastDayWithoutAds);

    public bool ShouldShowPrivacySettings => isReady && abTests.ShouldAskForUserConsent && service.Consent is { IsSupported: true };

    public void Initialize()
    {
        connection.OnInternetConnectionChanged += HandleInternetConnectionChanged;
        application.Paused += HandlePaused;
        players.RunWhenLocalPlayerReady(_ => StartSession());
    }

    public void Dispose()
    {
        EndShowSession();
        // Ends the waits in WatchStart and NotifyWhenAvailable, which would otherwise go on using
        // this object.
        lifetime.Cancel();
        bridge.RewardEarnedOffMainThread = null;
        service.Initialized -= OnSdkInitialized;
        application.Paused -= HandlePaused;
        connection.OnInternetConnectionChanged -= HandleInternetConnectionChanged;
    }

    /// <summary>
    /// Asking has effects: it may add the player's record, start a load or start the wait that
    /// signals the end of the pause. A missing connection counts only if the service needs one.
    /// </summary>
    public bool IsAdReady(string placement)
    {
        if (isShowing || !AreAdsAllowed || !isReady || service.NeedsConnection && !connection.IsConnectedToInternet) return false;
        if (GetRecord(placement) is not { } record || Find(placement) is not { LoadPipeline: { } pipeline } adPlacement) return false;
        if (!record.DidEnoughTimePass(clock))
        {
            // Add returns false while a wait is running, so a button that asks again and again
            // starts just one.
            if (coolingDown.Add(placement)) NotifyWhenAvailable(placement, record).Forget();
            return false;
        }
        if (!pipeline.IsAdReady) pipeline.RequestLoad(adPlacement);
        return pipeline.IsAdReady;
    }

    /// <summary>
    /// The first match counts: a placement that is loading again after an error is Loading, not
    /// Failed. One that was not used yet is Idle.
    /// </summary>
    public AdLoadState GetAdLoadState(string placement) => placements.GetValueOrDefault(placement)?.LoadPipeline switch
    {
        { IsAdReady: true } => AdLoadState.Ready,
        { IsLoadInFlight: true } => AdLoadState.Loading,
        { HasLoadError: true } => AdLoadState.Failed,
        _ => AdLoadState.Idle,
    };

    public string? GetAdLoadError(string placement) => placements.GetValueOrDefault(placement)?.LoadPipeline?.LastFailureReason;

    /// <summary>
    /// Uses FindRecord, so asking adds no record. Without a record the placement isn't on cooldown.
    /// </summary>
    public bool IsPlacementOnCooldown(string placement) => FindRecord(placement)?.DidEnoughTimePass(clock) == false;

    /// Always false: no reward is granted without an advertisement.
    public bool TrySkipRewardedAd(string placement) => false;

    public void RequestLoadPlacement(string placement) => Load(placement, static (pipeline, adPlacement) => pipeline.RequestLoad(adPlacement));
    /// <summary>
    /// Before the service is ready this is queued like a first request, and the queue is later sent
    /// with RequestLoad instead of ForceReload.
    /// </summary>
    public void RetryLoadPlacement(string placement) => Load(placement, static (pipeline, adPlacement) => pipeline.ForceReload(adPlacement));

    public void NotifyRewardAccepted(AdCompletedResultArgs args)
    {
        if (args.result != AdsResult.RewardPlayer) return;
        GetRecord(args.placement)?.UpdateWatchedAdCounters(clock);
        log.LogActivity($"GRANT {args.placement}");
    }

    public void ShowPrivacyOptionsForm()
    {
        try
        {
            service.Consent?.ShowForm(error => bridge.OnMainThread(() =>
            {
                if (error is not null && values.ShouldLogUmpErrors)
                    VududuzLogger.LogReportedErrorOnce($"MAX CMP form error: {error}", "MAX-PrivacyOptionsError");
            }));
        }
        catch (Exception e) { VududuzLogger.LogReportedErrorOnce($"MAX CMP form exception: {e.Message}", "MAX-PrivacyOptionsException"); }
    }

    public void HandleLoadStarted(string placement) => log.LogActivity($"START {placement}");

    public void HandleLoaded(string placement)
    {
        log.LogActivity($"LOADED {placement}");
        BugsnagWrapper.ReportResourceStats($"ad-loaded:{placement}");
    }

    public void HandleLoadFailed(string placement, string reason, bool willRetry)
    {
        var (waterfall, adapter) = (Find(placement)?.LoadPipeline?.LastWaterfall, Find(placement)?.LoadPipeline?.LastAdapter);
        analytics.ReportAdLoadFailed(placement, reason, willRetry, waterfall, adapter);
        // The line begins with FAIL because RecentAdsLogger counts lines by their beginning. Empty
        // details are left out: a load that will be retried may log "FAIL freediamond timeout
        // (retrying)".
        log.LogActivity($"FAIL {placement} {reason}{(string.IsNullOrEmpty(waterfall) ? "" : $" waterfall={waterfall}")}"
            + $"{(string.IsNullOrEmpty(adapter) ? "" : $" via={adapter}")}{(willRetry ? " (retrying)" : "")}");
    }

    public void FireAdReadyChanged(string placement) => signals.TryFire(new AdReadyChangedSignal(placement));

    /// Fires a signal when the pause between two advertisements of this placement is over, so that a visible button updates.
    async Task NotifyWhenAvailable(string placement, AdPlacementData record)
    {
        await frameScheduler.Until(() => record.DidEnoughTimePass(clock), lifetime.Token);
        // Removed before the signal, so that a listener that asks IsAdReady at once can start a
        // new wait if one is needed.
        coolingDown.Remove(placement);
        FireAdReadyChanged(placement);
    }

    void FireAdReadyChangedForAllPlacements()
    {
        foreach (var placement in unitOf.Keys) FireAdReadyChanged(placement);
    }

    void HandleInternetConnectionChanged()
    {
        // Preload needs the connection, but the signal is fired for a loss too, because that can
        // also change what IsAdReady returns.
        if (connection.IsConnectedToInternet) Preload();
        FireAdReadyChangedForAllPlacements();
    }

    void Load(string placement, Action<AdUnitLoadPipeline, AdPlacement> load)
    {
        if (!isReady && unitOf.ContainsKey(placement)) pendingLoadRequests.Add(placement);
        else if (isReady && Find(placement) is { LoadPipeline: { } pipeline } adPlacement) load(pipeline, adPlacement);
    }

    /// The placement of this name. Null if it is unknown.
    AdPlacement? Find(string placement)
    {
        if (placements.TryGetValue(placement, out var known)) return known;
        return unitOf.TryGetValue(placement, out var unit) ? placements[placement] = new(placement, unit, owner: this, service, bridge, clock, frameScheduler)
            : null;
    }

    AdPlacementData? FindRecord(string placement) => players.LocalPlayer?.data.adsData.Find(record => record.name == placement);

    /// The player's saved record for an ad placement, created if it is missing. Null for an unknown placement, or while no player is loaded.
    AdPlacementData? GetRecord(string placement)
    {
        // Unknown names stop here, so that they don't get into the player's saved data.
        if (!unitOf.ContainsKey(placement) || players.LocalPlayer is not { } player) return null;
        if (FindRecord(placement) is { } known) return known;
        player.data.adsData.Add(new(placement, clock));
        return player.data.adsData[^1];
    }
}

/*
 * Starts the ads service for the local player and releases waiting work when it answers.
 * StartSession checks the configured ids, then InitializeMaxSdk subscribes to the answer, starts
 * the service and sets WatchStart going. The answer may arrive on another thread, so
 * OnSdkInitialized sets a volatile flag there and leaves the rest to HandleSdkInitialized on the
 * main thread, which sets isReady and sends the queued load requests. Until the flag is set,
 * WatchStart adds up foreground seconds. A stored number, the consent grace, decides whether a
 * timeout is reported as an error or just noted.
 */
using Game.Ads.Service;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Ads;

/// The part that starts the ads service, once per run. The service may ask the player for consent first, so a slow start isn't reported early.
partial class AdsManager
{
    const float SDK_INIT_SLOW_SECONDS = 30, SDK_INIT_TIMEOUT_SECONDS = 180, SDK_INIT_MAX_TICK_SECONDS = 2;
    /// <summary>
    /// Stores 0 while the grace is available and 1 once it is spent. If the key is missing,
    /// HasConsentGrace decides which to store.
    /// </summary>
    const string SDK_INIT_CONSENT_GRACE_KEY = "AdsManager.MaxInitConsentGrace";
    volatile bool hasSdkAnswered;
    bool isStarted, isReady, isSlow;
    float secondsToStart;

    void StartSession()
    {
        ReportAbandonedAdAttemptIfAny();
        // With ids missing, the service isn't started here, so load requests stay queued and
        // IsAdReady keeps returning false.
        if (AppLovinAdUnits.FindUnconfiguredIds(service) is { Count: > 0 } missing)
            VududuzLogger.LogReportedErrorOnce($"AppLovin MAX is not configured, ads are off for this session. Missing: {string.Join(", ", missing)}",
                "AppLovin-NotConfigured");
        else InitializeMaxSdk();
    }

    void InitializeMaxSdk()
    {
        if (isStarted) return;
        // Set before the try, so a failed start isn't repeated. A second run would subscribe the
        // handler twice and let two watches add to secondsToStart.
        isStarted = true;
        try
        {
            BugsnagWrapper.Breadcrumb("MAX: InitializeSdk", metadata: new Dictionary<string, object?> { ["internetReachability"] = DeviceInfo.Network });
            // Subscribed before Initialize, so that an answer given during that call isn't missed.
            service.Initialized += OnSdkInitialized;
            if (players.LocalPlayer?.UserId is { Length: > 0 } userId) service.SetUserId(userId);
            bridge.RewardEarnedOffMainThread = _ => pendingRewards.MarkEarned();
            service.Initialize();
            WatchStart().Forget();
        }
        catch (Exception e) { VududuzLogger.LogReportedErrorOnce($"MAX init exception: {e.Message}", "AdsInitException"); }
    }

    /// Called on any thread when the ads service has started. `start` contains the player's region. Null if the service doesn't know it.
    void OnSdkInitialized(AdsUserRegion? start)
    {
        hasSdkAnswered = true;
        bridge.OnMainThread(() =>
        {
            try { HandleSdkInitialized(start); }
            catch (Exception e) { VududuzLogger.LogReportedErrorOnce($"MAX init handler exception: {e.Message}", "AdsInitException"); }
        });
    }

    void HandleSdkInitialized(AdsUserRegion? start)
    {
        var seconds = (int)MathF.Round(secondsToStart);
        BugsnagWrapper.Breadcrumb("MAX: OnSdkInitialized", metadata: new Dictionary<string, object?>
        {
            ["userGeography"] = start?.UserGeography ?? "unknown",
            ["countryCode"] = start?.CountryCode ?? "unknown",
            ["internetReachability"] = DeviceInfo.Network,
            ["foregroundSecondsToInit"] = seconds,
        });
        if (isSlow) log.LogActivity($"SDKINIT after {seconds}s in the foreground");
        SpendConsentGrace();
        // Must come before the loop. Otherwise Load would put each placement back into the queue
        // instead of loading it, and Clear would then drop it.
        isReady = true;
        bridge.MarkSdkInitialized();
        VududuzStatisticsCollector.adsManagerInitComplete = true;
        foreach (var placement in pendingLoadRequests) RequestLoadPlacement(placement);
        pendingLoadRequests.Clear();
        Preload();
        FireAdReadyChangedForAllPlacements();
    }

    void Preload()
    {
        if (!isReady || !AreAdsAllowed || isShowing) return;
        foreach (var placement in AdPlacements.Preloaded)
            if (GetRecord(placement)?.DidEnoughTimePass(clock) == true) RequestLoadPlacement(placement);
    }

    /// Reports a slow start of the ads service. Counts only time in which the game was in the foreground.
    async Task WatchStart()
    {
        var (last, hasGrace, isNoted) = (frameScheduler.UnscaledTime, HasConsentGrace(), false);
        while (!hasSdkAnswered)
        {
            await frameScheduler.Delay(1, unscaled: true, lifetime.Token);
            // A tick adds at most 2 seconds. After 300 seconds in the background the next tick
            // adds 2, not 300, so the absence doesn't look like a slow start.
            secondsToStart += (float)Math.Min(frameScheduler.UnscaledTime - last, SDK_INIT_MAX_TICK_SECONDS);
            last = frameScheduler.UnscaledTime;
            if (hasSdkAnswered) return;
            if (secondsToStart >= SDK_INIT_SLOW_SECONDS && !isSlow)
            {
                isSlow = true;
                Note($"MAX: init still outstanding after {SDK_INIT_SLOW_SECONDS}s in the foreground (usually the player is on the consent prompt)",
                    $"SDKSLOW no init after {SDK_INIT_SLOW_SECONDS}s in the foreground");
            }
            // With the grace, the loop goes on after the note at 180 seconds, so secondsToStart
            // keeps counting until the answer. Without it the watch ends there, and a later answer
            // is still handled but logged with about 180 seconds.
            if (secondsToStart < SDK_INIT_TIMEOUT_SECONDS || isNoted) continue;
            if (!hasGrace)
            {
                VududuzLogger.LogReportedErrorOnce(
                    $"MAX SDK did not finish initializing within {SDK_INIT_TIMEOUT_SECONDS}s in the foreground; ads are unavailable", "AppLovin-InitTimeout");
                log.LogActivity($"SDKTIMEOUT no init within {SDK_INIT_TIMEOUT_SECONDS}s in the foreground");
                return;
            }
            isNoted = true;
            SpendConsentGrace();
            Note(
                $"MAX: init still outstanding after {SDK_INIT_TIMEOUT_SECONDS}s in the foreground "
                    + $"before any init completed on this install (consent flow); not reported",
                $"SDKPENDING no init within {SDK_INIT_TIMEOUT_SECONDS}s in the foreground, consent flow not yet answered");
        }

        void Note(string breadcrumb, string line)
        {
            BugsnagWrapper.Breadcrumb(breadcrumb);
            log.LogActivity(line);
        }
    }

    /// True if the player may still have to answer the ads service's question for consent to the use of his data, so that a slow start of the service isn't
    /// reported. True only once, and never on devices that have shown advertisements before.
    bool HasConsentGrace()
    {
        // An empty log stands for a device without earlier advertisements and stores 0. The 0
        // stays until an answer or the timeout spends it, so a run that ends sooner leaves the
        // grace for the next.
        if (!DeviceSettings.Store.Has(SDK_INIT_CONSENT_GRACE_KEY)) SetConsentGrace(log.GetLog() == "" ? 0 : 1);
        return DeviceSettings.Store.GetInt(SDK_INIT_CONSENT_GRACE_KEY) == 0;
    }

    void SpendConsentGrace()
    {
        if (DeviceSettings.Store.GetInt(SDK_INIT_CONSENT_GRACE_KEY) != 1) SetConsentGrace(1);
    }

    static void SetConsentGrace(int value)
    {
        DeviceSettings.Store.SetInt(SDK_INIT_CONSENT_GRACE_KEY, value);
        DeviceSettings.Store.Save();
    }
}

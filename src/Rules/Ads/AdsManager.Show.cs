/*
 * Runs a rewarded advertisement from the request to the caller's callback. ShowRewardedVideo
 * claims the single slot by setting isShowing, frees memory on devices with little of it, then
 * lets the AdPlacement show the advertisement and watches whether it opens. AdPlacement reports
 * progress through the Handle methods and the end through ReportAdFinished, while failures before
 * that go through HandleFailedToShow. Both ways lead to Finish, which frees the slot, reports the
 * result and calls the callback. The token source `show` covers one advertisement, and
 * `reconcile`, linked to it, covers the wait after a return to the game.
 */
using System.Globalization;
using Game.Ads.Log;
using Game.Rewards;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Ads;

/// The part that shows advertisements, one at a time. The caller always gets exactly one result, even if the service stops responding, the player leaves or
/// memory runs out.
partial class AdsManager
{
    /// <summary>
    /// Both memory limits count from the start of the release, so after the slow report at 5
    /// seconds at most 10 more are waited.
    /// </summary>
    const float AD_OPEN_TIMEOUT_SECONDS = 10, AD_RESUME_RECONCILE_SECONDS = 6, PRE_AD_MEMORY_RELEASE_SLOW_SECONDS = 5, PRE_AD_MEMORY_RELEASE_ABORT_SECONDS = 15;
    const int LOW_MEMORY_MB = 4096;
    /// <summary>
    /// Whoever ends the advertisement takes this out with Interlocked.Exchange, leaving null, so a
    /// second ending finds no callback to call.
    /// </summary>
    Action<AdCompletedResultArgs>? currentAdUpdates;
    IReadOnlyList<PlayerReward>? currentRecoverableRewards;
    /// <summary>
    /// didOpen and wasInBackground describe the current advertisement and are reset when one
    /// starts. wasInBackground stays true after the player returns.
    /// </summary>
    bool isShowing, didOpen, wasInBackground;
    string? currentAdPlacement;
    CancellationTokenSource? show, reconcile;
    DateTime? showStartedAt;

    /// <summary>
    /// Shifting by 20 bits turns bytes into units of 1048576 bytes. A device with exactly 4096 of
    /// them still counts as low on memory, since ReleaseMemory skips only larger values.
    /// </summary>
    public long SystemMemoryMb { get; init; } = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;

    /// <summary>
    /// -1 before the first advertisement. A clock that was set back gives 0 instead of a negative
    /// time. The start is kept after the end, so revenue that arrives late is still measured from
    /// it.
    /// </summary>
    int ElapsedMs => showStartedAt is { } start ? (int)Math.Clamp((clock.Now - start).TotalMilliseconds, 0, int.MaxValue) : -1;
    /// <summary>
    /// The invariant culture keeps the decimal point in every language: 12300 ms become "+12.3s".
    /// </summary>
    string Elapsed => ElapsedMs < 0 ? "+?" : string.Create(CultureInfo.InvariantCulture, $"+{ElapsedMs / 1000.0:0.0}s");

    public bool ShowRewardedVideo(
        string placement, Action<AdCompletedResultArgs>? callback,
        IReadOnlyList<PlayerReward>? recoverableRewards = null, IReadOnlyList<PlayerReward>? promisedRewards = null)
    {
        var isReadyToShow = !isShowing && IsAdReady(placement);
        // A request during another advertisement is refused without an error report; only a
        // missing advertisement is reported.
        if (!isShowing && !isReadyToShow)
            VududuzLogger.LogReportedErrorOnce("Tried to show an ad but it wasn't ready", $"ShowRewardedVideo public - {placement}");
        if (!isReadyToShow)
        {
            // The refused caller gets its result here, before the method returns false. The
            // running advertisement's callback and rewards stay untouched.
            callback?.Invoke(new(AdsResult.FailedToShow, placement));
            return false;
        }
        currentAdUpdates = callback;
        currentRecoverableRewards = recoverableRewards;
        // The preview prefers the promised rewards, then the recoverable ones. Only the
        // recoverable ones are stored for recovery later.
        promised.Rewards = promisedRewards ?? recoverableRewards ?? [];
        (isShowing, didOpen, wasInBackground, currentAdPlacement, showStartedAt) = (true, false, false, placement, clock.Now);
        FireAdReadyChangedForAllPlacements();
        EndShowSession();
        // Linked to the lifetime, so the waits end with either this advertisement or the manager.
        show = CancellationTokenSource.CreateLinkedTokenSource(lifetime.Token);
        ReleaseMemoryThenShow(placement, show.Token).Forget();
        return true;
    }

    public void HandleAdOpened(string placement)
    {
        if (!isShowing) return;
        didOpen = true;
        analytics.ReportAdOpened(placement, ElapsedMs);
        log.NoteAdAttemptStage(RecentAdsLogger.STAGE_OPEN);
        log.LogActivity($"OPEN {placement} {Elapsed}");
    }

    /// Records an impression. From then on the player gets the reward even if the advertisement is interrupted.
    public void HandleAdImpressionRecorded(string placement)
    {
        if (!isShowing) return;
        analytics.ReportAdImpressionRecorded(placement, ElapsedMs);
        log.NoteAdAttemptStage(RecentAdsLogger.STAGE_IMPRESSION);
        log.LogActivity($"IMPRESSION {placement} {Elapsed}");
    }

    /// <summary>
    /// Works without a check of isShowing, because the closing usually follows the reward, when
    /// Finish has already run.
    /// </summary>
    public void HandleAdClosed(string placement, int watchedSeconds, int secondsSinceOpen)
    {
        analytics.ReportAdClosed(placement, ElapsedMs, watchedSeconds, secondsSinceOpen);
        log.LogActivity($"CLOSE {placement} {Elapsed} {AdShowOutcome.Watched(watchedSeconds)} {AdShowOutcome.SinceOpen(secondsSinceOpen)}");
    }

    public void ReportAdPaid(AdPaidEventArgs paid) => analytics.ReportAdRevenue(new(paid), ElapsedMs);

    public void ReportAdFinished(string placement, AdShowOutcome outcome) => Finish(placement, outcome, Interlocked.Exchange(ref currentAdUpdates, null));

    async Task ReleaseMemoryThenShow(string placement, CancellationToken token)
    {
        var release = await ReleaseMemory();
        // The advertisement may have ended while memory was being freed; showing it now would
        // leave it without a caller.
        if (token.IsCancellationRequested || !isShowing) return;
        // Only a release that is still running stops the advertisement. One that failed has ended,
        // so the advertisement is shown all the same.
        if (release.abandoned)
        {
            VududuzLogger.LogReportedErrorOnce(
                $"Pre-ad memory release still running after {PRE_AD_MEMORY_RELEASE_ABORT_SECONDS}s, refusing to show {placement} on top of it",
                "PreAdMemoryRelease abort");
            HandleFailedToShow(placement, $"pre-ad memory release did not finish within {PRE_AD_MEMORY_RELEASE_ABORT_SECONDS}s");
            return;
        }
        if (!TryShow(placement, release)) return;
        await WatchOpening(placement, token);
    }

    async Task<PreAdMemoryRelease> ReleaseMemory()
    {
        if (SystemMemoryMb > LOW_MEMORY_MB || memory is null) return PreAdMemoryRelease.NotAttempted();
        var start = frameScheduler.UnscaledTime;
        var release = FreeMemory(memory);
        if (!await IsDoneBy(PRE_AD_MEMORY_RELEASE_SLOW_SECONDS))
        {
            analytics.ReportAdMemoryReleaseSlow(Passed());
            // The release isn't cancelled and may go on running; the caller just stops waiting for
            // it.
            if (!await IsDoneBy(PRE_AD_MEMORY_RELEASE_ABORT_SECONDS)) return new(true, false, Passed(), abandoned: true);
        }
        return new(true, await release, Passed(), abandoned: false);

        int Passed() => (int)((frameScheduler.UnscaledTime - start) * 1000);

        async Task<bool> IsDoneBy(float seconds)
        {
            if (!release.IsCompleted) await frameScheduler.Until(() => release.IsCompleted || frameScheduler.UnscaledTime - start >= seconds, lifetime.Token);
            return release.IsCompleted;
        }
    }

    /// <summary>
    /// Turns an exception into false, so that awaiting the release can't throw in ReleaseMemory.
    /// </summary>
    static async Task<bool> FreeMemory(Shell.ILowMemoryHandler memory)
    {
        try { return await memory.FreeMemoryAsync(); }
        catch (Exception e)
        {
            VududuzLogger.LogReportedErrorOnce($"Pre-ad memory release threw: {e.Message}", "PreAdMemoryRelease exception");
            return false;
        }
    }

    bool TryShow(string placement, PreAdMemoryRelease release)
    {
        var adPlacement = Find(placement);
        var loaded = adPlacement?.LoadPipeline?.LoadedAd ?? default;
        // Reported before the checks below, so the start event is also sent for advertisements
        // that then fail to show.
        analytics.ReportAdStarted(placement, ElapsedMs, release.lowMemoryDevice, release.completed, release.elapsedMs, loaded);
        if (adPlacement is null) return Fail("no placement data at show time");
        BugsnagWrapper.SetAdOnScreen(placement, loaded.network, loaded.creativeId, loaded.dspName);
        BugsnagWrapper.Breadcrumb($"Ad show [{placement}] via {loaded.network ?? "unknown"}", metadata: new Dictionary<string, object?>
        {
            ["creativeId"] = loaded.creativeId ?? "unknown",
            ["dspName"] = loaded.dspName ?? "none",
            ["lowMemoryDevice"] = release.lowMemoryDevice,
            ["memoryReleased"] = release.completed,
        });
        BugsnagWrapper.ReportResourceStats($"ad-show:{placement}");
        try
        {
            if (!adPlacement.ShowAd())
            {
                VududuzLogger.LogReportedErrorOnce("ShowRewardedVideo - Ad not available at show time", $"ShowRewardedVideo unavailable - {placement}");
                return Fail("ad not available at show time");
            }
        }
        catch (Exception e)
        {
            VududuzLogger.LogReportedErrorOnce($"ShowRewardedVideo - Exception while showing ad: {e.Message}", $"ShowRewardedVideo exception - {placement}");
            return Fail($"exception while showing: {e.Message}");
        }
        // Only now is the attempt recorded, since ShowAd sets ServedAd and a refused advertisement
        // must leave no attempt behind.
        log.BeginAdAttempt(placement, adPlacement.ServedAd);
        // The user's id is stored with the rewards. Without a local player the id from the
        // preferences is used.
        pendingRewards.BeginAttempt(placement, currentRecoverableRewards, players.LocalPlayer?.UserId ?? Shell.GameFlow.userIdFromPrefs);
        log.LogActivity($"SHOW {placement}{adPlacement.ServedAd} {release.Describe()}");
        return true;

        bool Fail(string reason)
        {
            HandleFailedToShow(placement, reason);
            return false;
        }
    }

    /// Lets an advertisement fail if the ads service hasn't reported within some seconds that it has opened. Not if the game has gone into the background
    /// meanwhile, since the advertisement is visible then.
    async Task WatchOpening(string placement, CancellationToken token)
    {
        await frameScheduler.Delay(AD_OPEN_TIMEOUT_SECONDS, unscaled: true, token);
        // The token ends this wait when the advertisement finishes; the check also covers an
        // advertisement that has opened meanwhile.
        if (!isShowing || didOpen) return;
        if (wasInBackground)
        {
            log.LogActivity($"WATCHDOG {placement} skipped (ad reached the screen, waiting on callbacks)");
            return;
        }
        var adPlacement = Find(placement);
        // The placement's own state decides as well: one that already has its outcome or has
        // opened must not be failed.
        if (adPlacement is { IsShowing: false } or { HasCurrentShowOpened: true }) return;
        VududuzLogger.LogReportedErrorOnce($"Ad failed to open within {AD_OPEN_TIMEOUT_SECONDS}s for placement: {placement}", $"AdOpenTimeout-{placement}");
        log.LogActivity($"WATCHDOG {placement} never opened within {AD_OPEN_TIMEOUT_SECONDS}s");
        adPlacement?.FailShow($"never opened within {AD_OPEN_TIMEOUT_SECONDS}s of being shown");
    }

    /// <summary>
    /// Leaving the game stops a running wait, and each return starts a new one of 6 seconds.
    /// Leaving again after 4 seconds therefore decides nothing yet. An advertisement shown inside
    /// the game window is left out, because a return to the game doesn't mean that it is over.
    /// </summary>
    void HandlePaused(bool isPaused)
    {
        if (!isShowing) return;
        log.LogActivity($"{(isPaused ? "PAUSE" : "RESUME")} (during ad, {Elapsed})");
        reconcile?.Cancel();
        wasInBackground |= isPaused;
        if (isPaused || show is null || currentAdPlacement is not { } placement || service.IsShownInGameWindow) return;
        reconcile = CancellationTokenSource.CreateLinkedTokenSource(show.Token);
        ReconcileAfterAdResume(placement, reconcile.Token).Forget();
    }

    /// Decides whether the player gets the reward for an advertisement, if he has returned to the game but the ads service hasn't reported any outcome. Waits
    /// a moment before that.
    async Task ReconcileAfterAdResume(string placement, CancellationToken token)
    {
        await frameScheduler.Delay(AD_RESUME_RECONCILE_SECONDS, unscaled: true, token);
        if (!isShowing || service.IsShownInGameWindow) return;              // the advertisement may have opened only after the player's return
        // Resolving through the placement lets it weigh impression and watched time, and its End
        // leads back to ReportAdFinished. Without a live advertisement there is nothing to weigh,
        // so the code below reports a failure directly.
        if (Find(placement) is { IsShowing: true } adPlacement)
        {
            analytics.ReportAdStalledShowResolved(placement, ElapsedMs);
            log.LogActivity($"STALLED {placement} no callback {AD_RESUME_RECONCILE_SECONDS}s after resume, resolving");
            adPlacement.ResolveWithoutRewardCallback($"no SDK callback {AD_RESUME_RECONCILE_SECONDS}s after the app resumed");
            return;
        }
        log.LogActivity($"STALLED {placement} no live ad left to resolve");
        ReportAdFinished(placement, AdShowOutcome.ShowFailed("no terminal callback after the app returned from the ad"));
    }

    /// Handles an advertisement that failed before it was visible. The failure is reported in a later frame, so that the caller is first told that the
    /// advertisement was started.
    void HandleFailedToShow(string placement, string reason)
    {
        // The callback is taken at once, but isShowing stays true until Finish runs, so no other
        // advertisement can start in between.
        var callback = Interlocked.Exchange(ref currentAdUpdates, null);
        bridge.OnMainThread(() => Finish(placement, AdShowOutcome.ShowFailed(reason), callback));
    }

    /// Ends an advertisement. Deletes the stored reward before granting it, so that a crash in between can't grant it twice.
    void Finish(string placement, AdShowOutcome outcome, Action<AdCompletedResultArgs>? callback)
    {
        var elapsedMs = ElapsedMs;
        // Stops the opening watch and the wait after a return, which could otherwise act on the
        // next advertisement.
        EndShowSession();
        (currentAdPlacement, isShowing) = (null, false);
        BugsnagWrapper.ClearAdOnScreen();
        if (outcome.result == AdsResult.FailedToShow) analytics.ReportAdShowFailed(placement, outcome.error, elapsedMs);
        if (outcome.result == AdsResult.RewardPlayer) analytics.ReportAdRewarded(placement, elapsedMs);
        // A reward without confirmation sends AdRewarded as well as AdDefensiveReward, so the
        // second counts a subset of the first.
        if (outcome.isDefensiveReward) analytics.ReportAdDefensiveReward(placement, elapsedMs);
        analytics.ReportAdComplete(placement, outcome.result, elapsedMs, outcome.watchedSeconds, outcome.impressionRecorded, outcome.secondsSinceOpen);

        log.EndAdAttempt();
        pendingRewards.Clear();
        currentRecoverableRewards = null;
        log.LogActivity(outcome.Describe(placement));
        // The slot is already free and the stored state cleared, so the callback may request the
        // next advertisement.
        SafeInvoker.Run(() => callback?.Invoke(new(outcome.result, placement, outcome.isDefensiveReward)));
        RequestLoadPlacement(placement);
        FireAdReadyChangedForAllPlacements();
    }

    void EndShowSession()
    {
        reconcile?.Cancel();
        show?.Cancel();
        (reconcile, show) = (null, null);
    }

    void ReportAbandonedAdAttemptIfAny()
    {
        // Finish ends the recorded attempt, so one found here was never finished. Taking it keeps
        // it from being reported again.
        if (!log.TryTakeUnfinishedAdAttempt(out var left)) return;
        // Only reports whether a reward is owed; nothing is granted here. An attempt that got no
        // further than opening isn't owed one.
        var isOwed = left.lastStage == RecentAdsLogger.STAGE_IMPRESSION;
        log.LogActivity(
            $"ABANDONED {left.placement}{left.servedAd} lastStage={left.lastStage} age={left.ageSeconds}s (app restarted while the ad was still open, "
            + $"{(isOwed ? "the impression was counted, REWARD OWED" : "no reward was granted")})");
        analytics.ReportAdAbandoned(left.placement, left.lastStage, left.ageSeconds, isOwed, left.servedAd);
    }
}

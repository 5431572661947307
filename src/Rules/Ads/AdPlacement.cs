/*
 * Follows one placement's advertisement from the request to show it until its outcome, and
 * translates the service's callbacks into calls to the owner. ShowAd resets the state and sets
 * IsShowing; a reward, a failed display or a resolution without reward then leads to End, which
 * clears IsShowing and reports the outcome. These paths check IsShowing first, so the first one
 * wins and later ones are dropped. If the advertisement is hidden before its reward arrives, a
 * short grace period runs before the outcome is decided.
 */
using Game.Ads.Service;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Waiting;

namespace Game.Ads;

/// The state of one ad placement. Produces exactly one outcome per advertisement, whatever events the service sends and in whatever order.
public sealed class AdPlacement : IMaxRewardedAdListener
{
    const int CLOSE_GRACE_PERIOD_MS = 2500, MIN_WATCH_FOR_DEFENSIVE_REWARD_SECONDS = 15;
    readonly IAdPlacementListener owner;
    readonly IAdsService service;
    readonly ITimeProvider clock;
    readonly IFrameScheduler frameScheduler;
    readonly string name, adUnitId;
    /// <summary>
    /// Null means that it hasn't happened for the latest advertisement; the second counts then come
    /// out as -1.
    /// </summary>
    DateTime? shownAt, openedAt;
    bool isImpressionRecorded, isRevenueReported;
    CancellationTokenSource? closing;

    public AdPlacement(string name, string adUnitId, IAdPlacementListener owner,
        IAdsService service, MaxRewardedAdBridge bridge, ITimeProvider clock, IFrameScheduler frameScheduler)
    {
        (this.name, this.adUnitId, this.owner, this.service, this.clock, this.frameScheduler) = (name, adUnitId, owner, service, clock, frameScheduler);
        LoadPipeline = bridge.Register(adUnitId, this);
    }

    /// <summary>
    /// Null if the bridge returned no pipeline. ShowAd then refuses, so IsShowing can be true only
    /// with a pipeline, which is why the methods that check IsShowing use it without a null test.
    /// </summary>
    public AdUnitLoadPipeline? LoadPipeline { get; }
    public ServedAd ServedAd { get; private set; }

    /// True from the request to show an advertisement until its outcome.
    public bool IsShowing { get; private set; }
    public bool HasCurrentShowOpened => IsShowing && openedAt is not null;

    int WatchedSeconds => SecondsSince(shownAt);
    int SecondsSinceOpen => SecondsSince(openedAt);

    /// Shows the advertisement. False if none is ready. Exceptions of the service are passed on.
    public bool ShowAd()
    {
        if (LoadPipeline is not { IsAdReady: true }) return false;
        LoadPipeline.NoteShowStarted(this);
        // A grace period left from the previous advertisement must not resolve the new one.
        CancelCloseGracePeriod();
        (isImpressionRecorded, isRevenueReported, openedAt) = (false, false, null);
        (ServedAd, shownAt, IsShowing) = (LoadPipeline.LoadedAd, clock.Now, true);
        // IsShowing is already true here, so a callback that arrives during this call is not
        // ignored.
        try { service.ShowRewardedAd(adUnitId, name); }
        catch
        {
            IsShowing = false;
            throw;
        }
        return true;
    }

    public bool FailShow(string reason)
    {
        if (!IsShowing) return false;
        LoadPipeline!.NoteShowFailed();
        End(AdShowOutcome.ShowFailed(reason));
        return true;
    }

    /// Ends an advertisement whose reward wasn't confirmed. The player still gets it if an impression was recorded and he watched long enough. False if no
    /// advertisement is being shown.
    public bool ResolveWithoutRewardCallback(string reason)
    {
        if (!IsShowing) return false;
        var (watched, sinceOpen) = (WatchedSeconds, SecondsSinceOpen);
        // Both conditions must hold. Time counts from ShowAd until now in whole seconds, so 14.9
        // seconds become 14 and are not enough, while 15 are.
        var isOwed = isImpressionRecorded && watched >= MIN_WATCH_FOR_DEFENSIVE_REWARD_SECONDS;
        BugsnagWrapper.Breadcrumb(isOwed
            ? $"Granting defensive reward [{name}] after {reason} (watched={watched}s, sinceOpen={sinceOpen}s, impression=true)"
            : $"Resolved without reward [{name}] after {reason} (watched={watched}s, sinceOpen={sinceOpen}s, impression={isImpressionRecorded})");
        LoadPipeline!.NoteShowResolvedCleanly();
        End(isOwed ? AdShowOutcome.Rewarded(true, true, watched, sinceOpen) : AdShowOutcome.NoReward(isImpressionRecorded, watched, sinceOpen));
        return true;
    }

    public void HandleMaxAdDisplayed(AdInfo? ad) => Guard("Displayed", "Opened", () =>
    {
        if (!IsShowing) return;
        openedAt = clock.Now;
        owner.HandleAdOpened(name);
    });

    public void HandleMaxAdDisplayFailed(AdErrorInfo? error) => Guard("DisplayFailed", "FailedToShow", () => FailShow(AdErrorInfo.Describe(error)));

    /// Passes on the advertisement's revenue for analytics, once per advertisement.
    public void HandleMaxAdRevenuePaid(AdInfo? ad) => Guard("RevenuePaid", "Paid", () =>
    {
        // The flag is reset only by ShowAd. Revenue that arrives after the outcome is therefore
        // still reported once, but no longer counts as an impression.
        if (isRevenueReported) return;
        (isRevenueReported, isImpressionRecorded) = (true, isImpressionRecorded || IsShowing);
        owner.HandleAdImpressionRecorded(name);
        if (ad is not null)
            owner.ReportAdPaid(new(name, ad.AdUnitId, ad.Revenue, AdPaidEventArgs.MAX_REVENUE_CURRENCY, ad.RevenuePrecision ?? "", ad.NetworkName ?? ""));
    });

    public void HandleMaxAdReceivedReward(AdInfo? ad) => Guard("ReceivedReward", "Reward", () =>
    {
        if (!IsShowing) return;
        LoadPipeline!.NoteShowResolvedCleanly();
        End(AdShowOutcome.Rewarded(false, isImpressionRecorded, WatchedSeconds, SecondsSinceOpen));
    });

    /// <summary>
    /// The closing is reported in any case, even if the reward came first. Only an advertisement
    /// without an outcome starts the grace period, and a second call doesn't start another while
    /// one is running.
    /// </summary>
    public void HandleMaxAdHidden(AdInfo? ad) => Guard("Hidden", "Closed", () =>
    {
        owner.HandleAdClosed(name, WatchedSeconds, SecondsSinceOpen);
        if (!IsShowing || closing is not null) return;
        BugsnagWrapper.Breadcrumb($"AdClosed before reward [{name}], deferring {CLOSE_GRACE_PERIOD_MS}ms");
        WaitForLateReward().Forget();
    });

    internal void RaiseLoadStarted() => owner.HandleLoadStarted(name);
    internal void RaiseLoaded() => owner.HandleLoaded(name);
    internal void RaiseLoadFailed(string reason, bool willRetry) => owner.HandleLoadFailed(name, reason, willRetry);
    internal void RaiseReadyStateChanged() => owner.FireAdReadyChanged(name);

    async Task WaitForLateReward()
    {
        closing = new();
        // Dividing by 1000.0 keeps the fraction: 2500 ms are 2.5 seconds, where whole numbers
        // would give 2.
        await frameScheduler.Delay(CLOSE_GRACE_PERIOD_MS / 1000.0, token: closing.Token);
        ResolveWithoutRewardCallback("close grace period expired");
    }

    void End(AdShowOutcome outcome)
    {
        // Cleared before the owner is told, so that events raised while it handles the outcome
        // can't produce a second one.
        IsShowing = false;
        LoadPipeline!.NoteAdConsumed();
        CancelCloseGracePeriod();
        owner.ReportAdFinished(name, outcome);
    }

    /// <summary>
    /// Setting closing to null also lets the next hidden advertisement start a grace period of its
    /// own.
    /// </summary>
    void CancelCloseGracePeriod()
    {
        closing?.Cancel();
        closing?.Dispose();
        closing = null;
    }

    void Guard(string handler, string key, Action handle) => AdCallback.Guard(handler, key, name, handle);

    /// <summary>
    /// Fractions of a second are cut off; -1 means that the moment never came.
    /// </summary>
    int SecondsSince(DateTime? moment) => moment is { } start ? (int)(clock.Now - start).TotalSeconds : -1;
}

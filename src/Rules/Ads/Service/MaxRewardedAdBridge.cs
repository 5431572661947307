using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Ads.Service;

/// Receives the ads service's events on any thread, and passes them on in order within frames: those about loading to the ad unit, others to the placement
/// that is showing.
public sealed class MaxRewardedAdBridge
{
    readonly Dictionary<string, AdUnitLoadPipeline> pipelines = [];
    readonly SynchronizationContext? synchronizationContext = SynchronizationContext.Current;
    readonly IAdsService service;
    readonly ITimeProvider clock;
    readonly IFrameScheduler waiting;

    public MaxRewardedAdBridge(IAdsService service, ITimeProvider clock, IFrameScheduler frameScheduler)
    {
        (this.service, this.clock, this.waiting) = (service, clock, frameScheduler);
        service.AdLoaded += (unit, ad) => NotifyPipeline("loaded", unit, pipeline => pipeline.HandleAdLoaded(ad));
        service.AdLoadFailed += (unit, error) => NotifyPipeline("loadFailed", unit, pipeline => pipeline.HandleAdLoadFailed(error));
        service.AdDisplayed += (unit, ad) => NotifyPlacement("displayed", unit, listener => listener.HandleMaxAdDisplayed(ad));
        service.AdDisplayFailed += (unit, error) => NotifyPlacement("displayFailed", unit, listener => listener.HandleMaxAdDisplayFailed(error));
        service.AdRevenuePaid += (unit, ad) => NotifyPlacement("revenuePaid", unit, listener => listener.HandleMaxAdRevenuePaid(ad));
        service.AdHidden += (unit, ad) => NotifyPlacement("hidden", unit, listener => listener.HandleMaxAdHidden(ad));
        service.AdReceivedReward += (unit, ad) =>
        {
            try { RewardEarnedOffMainThread?.Invoke(unit); }
            catch (Exception) { }                                // the reward event itself is still passed on
            NotifyPlacement("reward", unit, listener => listener.HandleMaxAdReceivedReward(ad));
        };
    }

    /// Called with the id of the ad unit when the player has earned the reward of an advertisement. Runs immediately on the service's thread, to store the
    /// reward on the disk before the game handles it.
    public Action<string>? RewardEarnedOffMainThread { get; set; }

    /// True when the ads service is ready to load advertisements.
    public bool IsSdkInitialized { get; private set; }

    public void MarkSdkInitialized() => IsSdkInitialized = true;

    /// Registers a placement of advertisements and returns its ad unit, whose loaded advertisement all placements share. Null if the ad unit's id is empty.
    public AdUnitLoadPipeline? Register(string adUnitId, AdPlacement placement)
    {
        if (adUnitId == "") return null;
        if (!pipelines.TryGetValue(adUnitId, out var pipeline)) pipelines[adUnitId] = pipeline = new(adUnitId, service, this, clock, waiting);
        pipeline.Subscribe(placement);
        return pipeline;
    }

    public void OnMainThread(Action work)
    {
        if (synchronizationContext is null) work();
        else synchronizationContext.Post(_ => work(), null);
    }

    void NotifyPipeline(string eventName, string adUnitId, Action<AdUnitLoadPipeline> notify) => OnMainThread(() =>
    {
        if (!pipelines.TryGetValue(adUnitId, out var pipeline)) return;
        try { notify(pipeline); }
        catch (Exception e)
        {
            VududuzLogger.LogReportedErrorOnce($"MAX rewarded '{eventName}' handler threw for {adUnitId}: {e.Message}", $"MaxRewardedBridge-{eventName}");
        }
    });

    void NotifyPlacement(string eventName, string adUnitId, Action<IMaxRewardedAdListener> notify) => NotifyPipeline(eventName, adUnitId, pipeline =>
    {
        if (pipeline.ActiveShower is { } adPlacement) notify(adPlacement);
    });
}

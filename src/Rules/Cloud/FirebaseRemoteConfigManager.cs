/*
 * Fetches the server's settings and hands them to those who wait for them. Fetch records success
 * or failure in State, then in both cases reports the experiment, fires ValuesFetchedSignal and
 * runs the registered actions. Actions must therefore be registered through ApplyWhenFetched
 * before Fetch has ended.
 */
using Game.Analytics;
using Infrastructure.Cloud;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Versions;
using Infrastructure.Waiting;

namespace Game.Cloud;

public sealed class FirebaseRemoteConfigManager(ICloud cloud, IFrameScheduler frameScheduler, IProjectContextSignalBus signals,
    IAnalyticsManager analytics, RecentAnalyticsEventStore? eventStore = null) : IFirebaseRemoteConfigManager
{
    /// <summary>
    /// Zero in debug builds, so that a changed setting shows up at the next start instead of up to
    /// 30 minutes later.
    /// </summary>
    static readonly TimeSpan cacheExpiration = BuildInfo.IsDebug ? TimeSpan.Zero : TimeSpan.FromMinutes(30);

    readonly RemoteConfigValues values = new();
    Action<ISystemValues>? listeners;

    public RemoteValuesState State { get; private set; }
    public bool AllowFetched => State == RemoteValuesState.Success;
    public ISystemValues SystemValues => values;
    public IABTests ABTests => values;

    public void ApplyWhenFetched(Action<ISystemValues> onFetchedValues) => listeners += onFetchedValues;

    /// Fetches the game settings that are defined on the server. Called once per run, when the server has become available.
    internal async Task Fetch()
    {
        try
        {
            values.Fetched = await cloud.RemoteConfig.Fetch(cacheExpiration).Within(frameScheduler);
            // Set only after the values are assigned, so AllowFetched is never true without them.
            // If the fetch throws, values.Fetched stays untouched.
            State = RemoteValuesState.Success;
        }
        catch (Exception e)
        {
            State = RemoteValuesState.Failed;
            VududuzLogger.LogWarning($"Could not fetch firebase remote config - using defaults, reason: {e.Message}");
        }

        // otherwise the value of the last fetch remains valid
        if (AllowFetched) eventStore?.SetMixpanelEnabledFromRemoteConfig(values.MixpanelClientEnabled);
        analytics.TrackOfferPopupAndGiftExperiment(
            values.ShouldAllowFreeGiftsOnOffers, values.LoginToFirstOfferPopupIntervalSeconds, values.OffersPopupDelaySeconds);
        signals.TryFire(new ValuesFetchedSignal());
        listeners?.Invoke(values);
        // Each action runs at most once, and the references to its targets are released.
        listeners = null;
    }
}

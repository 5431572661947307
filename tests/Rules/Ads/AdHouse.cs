/*
 * Sets up an ads manager around a scripted service, a household and recorded analytics. What the
 * service does reaches the manager only when the frame loop steps, so Load and Tell end with Hear,
 * and a test that calls the service directly has to call Hear or Pass itself. Hear runs a frame
 * without moving time, while Pass moves clock and frames together.
 */
using Engine;
using Game.Ads;
using Game.Ads.Log;
using Game.Ads.Service;
using Game.Cloud;
using Infrastructure.Device;
using Infrastructure.Values;
using Tests.Analytics;
using Tests.Players;

namespace Tests.Ads;

/// An ads manager with a scripted service, for a player of day 10. The test moves both clock and frames.
sealed class AdHouse : IDisposable
{
    /// <summary>
    /// The first settings are in place before the household is built, as field initializers run
    /// before the constructor's body. The second are opened after it, for the log and the manager.
    /// </summary>
    readonly OverridableValue<SettingsStore>.Scope settingsAtHome = DeviceSettings.Replace(new()), settings;

    public AdHouse(ScriptedAds? service = null, IInternetConnectionManager? connection = null)
    {
        Home = new();
        settings = DeviceSettings.Replace(new());                 // the travelling stage of other homes writes its log to the same settings
        Service = service ?? new();
        Home.Player.data.playingStartTime = new DateTimeOffset(Home.Clock.Now.AddDays(-10)).ToUnixTimeMilliseconds();
        Home.Player.UserId = "ansa";
        // Continuations of awaited tasks are posted to the frame loop, so they run when the test
        // steps it.
        SynchronizationContext.SetSynchronizationContext(Home.Get<FrameLoop>());
        Log = Home.Create<RecentAdsLogger>();
        Manager = Home.Create<AdsManager>(Service, Home.Create<MaxRewardedAdBridge>(Service), Analytics, Log, connection ?? new Connection(true));
        Manager.Initialize();
        Hear();
    }

    public Household Home { get; }
    public ScriptedAds Service { get; }
    public HeardAnalytics Analytics { get; } = new();
    public RecentAdsLogger Log { get; }
    public AdsManager Manager { get; }

    /// The lines without their times.
    public IEnumerable<string> Lines => Log.GetLog().Split('\n').Skip(2).Select(line => line[(line.IndexOf(": ", StringComparison.Ordinal) + 2)..]);

    public void Load()
    {
        Service.Load();
        Hear();
    }

    public void Tell(string word)
    {
        Service.Tell(word);
        Hear();
    }

    /// Delivers the service's events.
    public void Hear() => Home.Get<FrameLoop>().Step(0);

    /// <summary>
    /// Goes in quarter seconds, so timers see many short frames: 31 seconds are 124 steps. A
    /// remainder is rounded up; 0.3 seconds become two steps, or half a second.
    /// </summary>
    public void Pass(double seconds)
    {
        const float Step = .25f;
        for (; seconds > 0; seconds -= Step)
        {
            Home.Clock.Now += TimeSpan.FromSeconds(Step);
            Home.Get<FrameLoop>().Step(Step);
        }
    }

    public void Dispose()
    {
        // The manager ends before the household whose services it uses, and the settings are
        // restored last, in the reverse order of their replacement.
        Manager.Dispose();
        Home.Dispose();
        settings.Dispose();
        settingsAtHome.Dispose();
    }

    /// <summary>
    /// Gives the same answer for the whole test. The event is never raised, so its accessors
    /// needn't keep handlers.
    /// </summary>
    public sealed class Connection(bool isThere) : IInternetConnectionManager
    {
        public event Action? OnInternetConnectionChanged { add { } remove { } }
        public bool IsConnectedToInternet => isThere;
        public Task<bool> RefreshConnectionStatusIfNeeded(bool force = false) => Task.FromResult(isThere);
        public void ReportNoResponse() { }
    }
}

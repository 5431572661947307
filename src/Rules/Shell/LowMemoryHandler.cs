/*
 * Reacts to the memory pressure that the application reports, and frees memory on request.
 * Critical pressure leads through FreeMemory to a full cleanup: screens, then caches, then
 * garbage. High pressure only unloads screens, at most once a minute. Both stop while IsBlocked is
 * true, but direct calls of ReleaseUnusedScreens and ReleaseResourcesAndPerformGC don't check it.
 */
using Game.Analytics;
using Game.Screens.Cache;
using Game.Shell.Navigation;
using Game.Tutorials;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Waiting;
using static Infrastructure.Diagnostics.VududuzStatisticsCollector;

namespace Game.Shell;

public sealed class LowMemoryHandler : ILowMemoryHandler, IDisposable
{
    static readonly TimeSpan gcThrottleDelay = TimeSpan.FromMinutes(2), highPressureThrottle = TimeSpan.FromMinutes(1);
    readonly Application application;
    readonly ITimeProvider timeProvider;
    readonly ISceneNavigationService sceneNavigationService;
    readonly ITutorialService tutorialService;
    readonly IScreenCacheManager screenCacheManager;
    readonly IAnalyticsManager analytics;
    /// <summary>
    /// Both start at DateTime.MinValue, so the first collection and the first cleanup aren't
    /// throttled.
    /// </summary>
    DateTime lastGCollectTime, lastHighPressureCleanupAt;

    public LowMemoryHandler(
        Application application,
        ITimeProvider timeProvider,
        ISceneNavigationService sceneNavigationService,
        ITutorialService tutorialService,
        IScreenCacheManager screenCacheManager,
        IAnalyticsManager analytics)
    {
        this.application = application;
        this.timeProvider = timeProvider;
        this.sceneNavigationService = sceneNavigationService;
        this.tutorialService = tutorialService;
        this.screenCacheManager = screenCacheManager;
        this.analytics = analytics;
        application.MemoryPressureChanged += OnMemoryPressureChanged;
    }

    public event Action? LowMemoryFired;
    public event Action? CachesReleased;

    public ISet<IPreloadableScreen> PreloadableScreens { get; } = new HashSet<IPreloadableScreen>();
    public bool IsPaused { get; set; }

    /// True while screens must not be unloaded, because one is being loaded or a tutorial may need them.
    bool IsBlocked => IsPaused || tutorialService.IsTutorialPlaying || sceneNavigationService.IsLoadingInProgress();

    public void Dispose() => application.MemoryPressureChanged -= OnMemoryPressureChanged;

    public void FreeMemory() => FreeMemoryAsync().Forget();

    /// <summary>
    /// Returns false without releasing anything while blocked. The order matters: screens and
    /// caches must drop their references before the collection, or their memory would survive it.
    /// </summary>
    public async Task<bool> FreeMemoryAsync()
    {
        if (IsBlocked) return false;
        await ReleaseUnusedScreens(null, force: true, null, ScreenEvictionReason.Forced);
        CachesReleased?.Invoke();
        ReleaseResourcesAndPerformGC(force: true);
        return true;
    }

    /// <summary>
    /// A forced call ignores the delay but also restarts it. After a collection at 12:00, an
    /// unforced call at exactly 12:02 is still skipped, and one a second later runs.
    /// </summary>
    public void ReleaseResourcesAndPerformGC(bool force)
    {
        if (!force && timeProvider.Now - lastGCollectTime <= gcThrottleDelay) return;
        lastGCollectTime = timeProvider.Now;
        if (force) Memory.Compact();
        else GC.Collect();
        Task.Run(Memory.ReleaseFreeMemory);
    }

    /// <summary>
    /// A null set doesn't filter: without excludedScreens no screen is left out, and without
    /// includedScreen all names qualify. A screen in both sets is skipped. ToArray starts the
    /// unloading of the selected screens while the eviction pass is still open.
    /// </summary>
    public Task ReleaseUnusedScreens(IReadOnlySet<string>? excludedScreens, bool force,
        IReadOnlySet<string>? includedScreen, ScreenEvictionReason evictionReason)
    {
        screenCacheManager.BeginEvictionPass(evictionReason);
        try
        {
            return Task.WhenAll(PreloadableScreens
                .Where(screen => excludedScreens?.Contains(screen.SceneName) != true && includedScreen?.Contains(screen.SceneName) != false)
                .Select(screen => screen.UnloadIfUnused(force))
                .ToArray());
        }
        finally { screenCacheManager.EndEvictionPass(); }         // the screens to unload are selected, so the next pass can start before they are unloaded
    }

    void OnMemoryPressureChanged(MemoryPressureLevel pressure)
    {
        if (pressure == MemoryPressureLevel.Critical)
        {
            // The count is raised before the report and the time is set after it, so the report is
            // made while lastOccurence still holds the previous warning. This and LowMemoryFired
            // happen even if FreeMemory is then blocked.
            LowMemoryStats.countInSession++;
            analytics.ReportMemoryWarning();
            LowMemoryStats.lastOccurence = timeProvider.Now;
            LowMemoryFired?.Invoke();
            FreeMemory();
        }
        else if (pressure == MemoryPressureLevel.High && !IsBlocked && timeProvider.Now - lastHighPressureCleanupAt >= highPressureThrottle)
        {
            lastHighPressureCleanupAt = timeProvider.Now;
            ReleaseUnusedScreens(null, force: false, null, ScreenEvictionReason.LowMemory).Forget();
        }
    }
}

/*
 * Preloads screens one after another until the list ends, memory runs low or the object is
 * disposed. Unless disposed, it then preloads the heroes, waits for the explore intro and collects
 * garbage. Preload and PreloadBehindHome share one stored task, so a second call joins the first
 * run. The flags isMemoryLow and isOver are checked between screens, so a screen that is already
 * loading is finished first.
 */
using Engine;
using Game.Avatars;
using Game.Explore;
using Game.Players;
using Game.Screens.Cache;
using Game.World;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Shell.Loading;

/// Preloads the screens that the player will probably open first, depending on the device's memory.
public sealed class ScenesPreloader(
    IReadOnlyList<IPreloadableScreen> preloadableScreens,
    ILoadingProgressOverlay overlay,
    ILowMemoryHandler lowMemoryHandler,
    IHeroesPreloader heroesPreloader,
    IExploreSceneIntroLoader exploreSceneIntroLoader,
    ILocalPlayerProvider localPlayerProvider,
    IScreenWeightDatabase screenWeightDatabase,
    Lazy<SimulatedPartyFactory> parties,
    FrameLoop frameLoop) : IDisposable
{
    /// The share of the loading screen's progress that loading the kingdom takes.
    public const float MainSceneMaxProgress = .5f;
    const int SmallestDeviceMb = 3072, LOW_MEMORY_DEVICE_THRESHOLD_MB = 4096;
    static Task? warmUp;                                          // once per process, even if there are several games
    Task? preloading;
    bool isMemoryLow, isInBackground, isOver;

    public int MemorySizeMb { get; init; } = Memory.Megabytes;

    /// Preloads the screens that the player will probably open first, once for each loaded kingdom. If that fails, the error is reported, and the screen is
    /// loaded when the player opens it.
    public Task Preload() => preloading ??= PreloadAll();

    /// Preloads the screens after the kingdom has become visible, without a loading screen.
    public async Task PreloadBehindHome()
    {
        // Twice the fade is half a second, so the loading screen has finished fading out before
        // the work starts.
        await frameLoop.Delay(2 * LoadingFadeOverlay.Seconds, unscaled: true);
        // Must be read before Preload sets the field. If preloading has already begun elsewhere,
        // it keeps reporting its progress to the overlay.
        isInBackground = preloading is null;
        WarmUp().Forget();
        await Preload();
    }

    /// Stops preloading screens. Called when the kingdom is loaded again, for example in another language.
    public void Dispose() => isOver = true;

    /// <summary>
    /// The factory behind the Lazy is only created by the first call in the process; later calls
    /// get the stored task, from other instances too.
    /// </summary>
    public Task WarmUp() => warmUp ??= parties.Value.WarmUp();

    async Task PreloadAll()
    {
        // While screens load, a memory warning is only noted here. Memory is freed further down,
        // after the loop has ended and the handler is no longer paused.
        lowMemoryHandler.LowMemoryFired += NoteLowMemory;
        lowMemoryHandler.IsPaused = true;
        try { await PreloadScreens(); }
        finally
        {
            lowMemoryHandler.IsPaused = false;
            lowMemoryHandler.LowMemoryFired -= NoteLowMemory;
        }
        // The kingdom is being replaced, so the remaining steps would be work for a scene that is
        // going away.
        if (isOver) return;
        if (isMemoryLow) lowMemoryHandler.FreeMemory();
        if (localPlayerProvider.LocalPlayer is not null) await Try(heroesPreloader.PreloadHeroes);
        // There is no time limit, so the task, and with it a loading screen that awaits it, lasts
        // until the intro is loaded.
        if (!exploreSceneIntroLoader.IsLoaded) await frameLoop.Until(() => exploreSceneIntroLoader.IsLoaded);
        lowMemoryHandler.ReleaseResourcesAndPerformGC(force: false);
    }

    async Task PreloadScreens()
    {
        // Splits what the kingdom and the heroes leave of the bar. With a reserve of .1 and 8
        // screens, each gets (1 - .5 - .1) / 8 = .05, and the third one, half loaded, shows .5 +
        // .05 * 2.5 = .625.
        var (share, accumulated) = ((1 - MainSceneMaxProgress - heroesPreloader.ReserveProgress) / preloadableScreens.Count, 0f);
        foreach (var (index, screen) in preloadableScreens.Index())
        {
            void ReportProgress(float progress)
            {
                if (!isInBackground) overlay.UpdateProgress(MainSceneMaxProgress + share * (index + progress));
            }

            if (isOver) return;
            // The checks run from left to right, so a screen is only loaded once it is allowed and
            // fits, and only a successful load adds weight. A screen that is too heavy doesn't end
            // the loop: with a cap of 10 and 7 used, a weight of 4 is skipped, but a later 3 still
            // fits.
            if (IsAllowed(screen) && Fits(screen, accumulated) && await Try(() => screen.Preload(ReportProgress)))
                accumulated += screenWeightDatabase.GetWeight(screen.SceneName);
            if (isMemoryLow)
            {
                ReportLowMemory(screen, index + 1, accumulated);
                return;
            }
            // Skipped and failed screens fill their share too, so the bar doesn't fall behind.
            ReportProgress(1);
        }
    }

    /// <summary>
    /// Below 3072 MB nothing is preloaded, from 3072 to 4096 MB only screens allowed on such
    /// devices, and above that each screen that permits it. A player who is to start in explore
    /// gets none; a missing player doesn't prevent preloading.
    /// </summary>
    bool IsAllowed(IPreloadableScreen screen)
        => screen.IsPreloadAllowed
            && MemorySizeMb >= SmallestDeviceMb
            && (MemorySizeMb > LOW_MEMORY_DEVICE_THRESHOLD_MB || screen.IsPreloadAllowedOnLowMemoryDevice)
            && localPlayerProvider.LocalPlayer?.data.shouldLoadIntoExplore != true;

    /// <summary>
    /// The cap is inclusive: a screen that reaches it exactly still fits.
    /// </summary>
    bool Fits(IPreloadableScreen screen, float accumulated)
    {
        var weight = screenWeightDatabase.GetWeight(screen.SceneName);
        var cap = screenWeightDatabase.GetCapForMemorySize(MemorySizeMb);
        if (accumulated + weight <= cap) return true;
        VududuzLogger.LogWarning(
            $"Skipping preload of '{screen.SceneName}' (weight={weight}, accumulated={accumulated}, cap={cap}, deviceMemory={MemorySizeMb}MB)");
        return false;
    }

    /// <summary>
    /// Only sets a flag, which PreloadScreens reads after the current screen and PreloadAll after
    /// the loop. It isn't reset.
    /// </summary>
    void NoteLowMemory() => isMemoryLow = true;

    void ReportLowMemory(IPreloadableScreen last, int loaded, float accumulated)
    {
        BugsnagWrapper.Breadcrumb("Low memory during scene preload", BreadcrumbType.State, new Dictionary<string, object?>
        {
            ["lastLoadedScene"] = last.SceneName,
            ["deviceMemoryMb"] = MemorySizeMb,
            ["accumulatedWeight"] = accumulated,
            ["scenesLoaded"] = loaded,
            ["totalScenes"] = preloadableScreens.Count,
        });
        VududuzLogger.LogError($"Low memory during preload after loading '{last.SceneName}' (deviceMemory={MemorySizeMb}MB, accumulatedWeight={accumulated})");
    }

    /// <summary>
    /// Takes a function instead of a task, so that exceptions thrown before a task is even returned
    /// are caught as well. False tells the loop not to count the screen's weight.
    /// </summary>
    static async Task<bool> Try(Func<Task> preload)
    {
        try
        {
            await preload();
            return true;
        }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(ScenesPreloader));
            return false;
        }
    }
}

namespace Game.Shell;

/// Frees memory when it runs low, by clearing caches and unloading unused screens.
public interface ILowMemoryHandler
{
    /// Raised when the device is almost out of memory.
    event Action LowMemoryFired;

    /// Raised when memory is low or the game is in the background. Listeners should release everything that they can create again.
    event Action CachesReleased;

    /// True to prevent memory from being freed automatically.
    bool IsPaused { get; set; }

    /// All screens that can be preloaded and unloaded. They add and remove themselves.
    ISet<IPreloadableScreen> PreloadableScreens { get; }

    void FreeMemory();
    Task<bool> FreeMemoryAsync();

    /// Collects garbage. With force it does so immediately and completely, for use behind a loading screen; otherwise only if the last time was long ago.
    void ReleaseResourcesAndPerformGC(bool force);

    Task ReleaseUnusedScreens(IReadOnlySet<string>? excludedScreens, bool force, IReadOnlySet<string>? includedScreen, ScreenEvictionReason evictionReason);
}

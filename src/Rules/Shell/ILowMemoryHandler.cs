namespace Game.Shell;

/// Gives memory back when it runs short: caches, and screens that are loaded but not in use.
public interface ILowMemoryHandler
{
    /// The machine's memory is all but full.
    event Action LowMemoryFired;

    /// Whoever holds what can be made again lets it go: memory runs short, or the game is out of sight.
    event Action CachesReleased;

    /// While true, nothing happens by itself.
    bool IsPaused { get; set; }

    /// All screens that can be unloaded and loaded again. Each comes and goes by itself.
    ISet<IPreloadableScreen> PreloadableScreens { get; }

    void FreeMemory();
    Task<bool> FreeMemoryAsync();

    /// Now and thoroughly, as behind a loading screen; or only if it is long ago, where a long frame would be seen.
    void ReleaseResourcesAndPerformGC(bool force);

    Task ReleaseUnusedScreens(IReadOnlySet<string>? excludedScreens, bool force, IReadOnlySet<string>? includedScreen, ScreenEvictionReason evictionReason);
}

namespace Game.Shell;

/// Gives memory back when it runs short: caches, and screens that are loaded but not in use.
public interface ILowMemoryHandler
{
    /// Whoever holds what can be made again lets it go.
    event Action LowMemoryFired;

    /// While true, nothing happens by itself.
    bool IsPaused { get; set; }

    /// All screens that can be unloaded and loaded again. Each comes and goes by itself.
    ISet<IPreloadableScreen> PreloadableScreens { get; }

    void FreeMemory();
    Task<bool> FreeMemoryAsync();
    void ReleaseResourcesAndPerformGC(bool force);
    Task ReleaseUnusedScreens(IReadOnlySet<string>? excludedScreens, bool force, IReadOnlySet<string>? includedScreen, ScreenEvictionReason evictionReason);
}

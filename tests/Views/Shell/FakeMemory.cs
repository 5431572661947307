/*
 * Stands in for the low-memory handler: RunShort raises the event by hand,
 * ReleaseResourcesAndPerformGC adds to Tidied, and the other clean-ups complete without doing
 * anything.
 */
using Game.Shell;

namespace Tests.Shell;

/// Reports low memory when a test asks for it, and counts the clean-ups.
sealed class FakeMemory : ILowMemoryHandler
{
    public event Action? LowMemoryFired;
    /// <summary>
    /// Accepts handlers and drops them, so nobody is ever called through this event.
    /// </summary>
    public event Action CachesReleased { add { } remove { } }
    public int Tidied { get; private set; }
    public bool IsPaused { get; set; }
    public ISet<IPreloadableScreen> PreloadableScreens { get; } = new HashSet<IPreloadableScreen>();
    public void RunShort() => LowMemoryFired?.Invoke();
    public void FreeMemory() { }
    public Task<bool> FreeMemoryAsync() => Task.FromResult(true);
    public void ReleaseResourcesAndPerformGC(bool force) => Tidied++;
    public Task ReleaseUnusedScreens(IReadOnlySet<string>? excludedScreens, bool force, IReadOnlySet<string>? includedScreen, ScreenEvictionReason evictionReason)
        => Task.CompletedTask;
}

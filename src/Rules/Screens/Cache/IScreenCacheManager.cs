using Game.Shell;

namespace Game.Screens.Cache;

/// Decides which closed screens stay loaded, so that they open faster, and which are unloaded.
public interface IScreenCacheManager
{
    ScreenEvictionReason CurrentEvictionReason { get; }
    bool IsEvictionPassActive => CurrentEvictionReason != ScreenEvictionReason.None;

    void NotifyScreenShown(string sceneName);
    void NotifyScreenHidden(string sceneName);
    void NotifyScreenUnloaded(string sceneName);

    /// Restarts the time after which closed screens are unloaded, as if all of them had just been closed.
    void ResetHiddenTimestamps();

    /// Selects the closed screens that should be unloaded. ShouldEvict returns true for them until EndEvictionPass is called.
    void BeginEvictionPass(ScreenEvictionReason reason);
    bool ShouldEvict(string sceneName);
    void EndEvictionPass();

    ScreenCacheSnapshot GetSnapshot();
    IReadOnlyList<ScreenCacheEntryInfo> GetEntries();
}

/// The current limits of the screen cache, and its usage.
public readonly record struct ScreenCacheSnapshot(
    ScreenEvictionReason EvictionReason, bool IsEvictionPassActive, TimeSpan Ttl, float MaxWeight, float CurrentHiddenWeight, int TotalCount, int HiddenCount);

/// A screen in the cache of loaded screens, as information for debugging. Weight is its estimated memory usage, relative to other screens.
public readonly record struct ScreenCacheEntryInfo(string SceneName, float Weight, bool IsHidden, TimeSpan HiddenFor, bool IsMarkedForEviction);

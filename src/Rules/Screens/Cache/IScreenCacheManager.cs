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

    /// Treats all hidden screens as if they had just been closed.
    void ResetHiddenTimestamps();

    /// Selects the screens to unload. ShouldEvict can be called until the pass ends.
    void BeginEvictionPass(ScreenEvictionReason reason);
    bool ShouldEvict(string sceneName);
    void EndEvictionPass();

    ScreenCacheSnapshot GetSnapshot();
    IReadOnlyList<ScreenCacheEntryInfo> GetEntries();
}

/// The current limits of the screen cache, and its usage.
public readonly record struct ScreenCacheSnapshot(
    ScreenEvictionReason EvictionReason, bool IsEvictionPassActive, TimeSpan Ttl, float MaxWeight, float CurrentHiddenWeight, int TotalCount, int HiddenCount);

/// A cached screen, for debugging.
public readonly record struct ScreenCacheEntryInfo(string SceneName, float Weight, bool IsHidden, TimeSpan HiddenFor, bool IsMarkedForEviction);

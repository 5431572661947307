using Game.Shell;

namespace Game.Screens.Cache;

/// Closed screens stay loaded, so that they open again at once. Here is decided which of them have to go.
public interface IScreenCacheManager
{
    ScreenEvictionReason CurrentEvictionReason { get; }
    bool IsEvictionPassActive => CurrentEvictionReason != ScreenEvictionReason.None;

    void NotifyScreenShown(string sceneName);
    void NotifyScreenHidden(string sceneName);
    void NotifyScreenUnloaded(string sceneName);

    /// As if all had been closed just now.
    void ResetHiddenTimestamps();

    /// Chooses anew. Until the pass ends, screens may ask whether they are chosen.
    void BeginEvictionPass(ScreenEvictionReason reason);
    bool ShouldEvict(string sceneName);
    void EndEvictionPass();

    ScreenCacheSnapshot GetSnapshot();
    IReadOnlyList<ScreenCacheEntryInfo> GetEntries();
}

/// The limits that hold now, and how near the cache is to them.
public readonly record struct ScreenCacheSnapshot(
    ScreenEvictionReason EvictionReason, bool IsEvictionPassActive, TimeSpan Ttl, float MaxWeight, float CurrentHiddenWeight, int TotalCount, int HiddenCount);

/// One screen, for those who look into the cache.
public readonly record struct ScreenCacheEntryInfo(string SceneName, float Weight, bool IsHidden, TimeSpan HiddenFor, bool IsMarkedForEviction);

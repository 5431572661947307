namespace Game.Shell;

/// A screen that can be loaded before the player asks for it, and unloaded while nobody looks at it.
public interface IPreloadableScreen
{
    string SceneName { get; }
    bool IsPreloadAllowed { get; }
    bool IsPreloadAllowedOnLowMemoryDevice => false;

    Task Preload(Action<float>? progressCallback = null);

    /// Only what the cache has chosen goes; forced, also what stays until the game is left.
    Task UnloadIfUnused(bool force);
}

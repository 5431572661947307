namespace Game.Shell;

/// A screen that can be loaded before it is needed, and unloaded while it is hidden.
public interface IPreloadableScreen
{
    string SceneName { get; }
    bool IsPreloadAllowed { get; }
    bool IsPreloadAllowedOnLowMemoryDevice => false;

    Task Preload(Action<float>? progressCallback = null);

    /// Unloads the screen if it isn't in use and the screen cache has selected it to free memory. With force, also unloads screens that normally stay loaded.
    Task UnloadIfUnused(bool force);
}

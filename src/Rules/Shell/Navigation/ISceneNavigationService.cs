using System.Diagnostics.CodeAnalysis;
using Infrastructure.Values;
using Infrastructure.Wiring;

namespace Game.Shell.Navigation;

/// Loads and unloads scenes, one at a time, in the order of the requests.
public interface ISceneNavigationService
{
    /// Raised when a scene was loaded. Until all listeners have been called, the scene still counts as loading.
    event Action<string, LoadMode>? OnSceneLoaded;
    event Action<string>? OnSceneUnloaded;

    bool IsDisplayingLoadingProgressOverlay { get; }

    Container? GetLoadedSceneContainer(string sceneId);

    /// Returns the container with the scene's services. A scene that is already loaded is only loaded again in the mode SingleReload.
    Task<Result<Container, LoadSceneError>> LoadScene(LoadSceneArgs args);
    Task UnloadScene(string sceneId);
    Task DoneLoadingScenes();

    bool IsSceneLoaded(string sceneName);
    bool IsLoadingInProgress(string sceneName);
    bool IsLoadingInProgress();

    string GetActiveSceneName();
    bool SetActiveScene(string sceneName);

    /// The name of the last scene that replaced all others when it was loaded. Scenes that were only added to it don't count.
    string GetMainSceneName();
    bool TryGetMainSceneContainer([NotNullWhen(true)] out Container? container);
}

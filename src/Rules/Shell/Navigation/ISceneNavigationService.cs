using System.Diagnostics.CodeAnalysis;
using Infrastructure.Values;
using Infrastructure.Wiring;

namespace Game.Shell.Navigation;

/// The one way to load and unload scenes. One is loaded at a time, in the order of the requests.
public interface ISceneNavigationService
{
    /// While it is told, the scene still counts as loading.
    event Action<string, LoadMode>? OnSceneLoaded;
    event Action<string>? OnSceneUnloaded;

    bool IsDisplayingLoadingProgressOverlay { get; }

    Container? GetLoadedSceneContainer(string sceneId);

    /// The services of the scene. One that is there already isn't loaded again, unless that is asked for.
    Task<Result<Container, LoadSceneError>> LoadScene(LoadSceneArgs args);
    Task UnloadScene(string sceneId);
    Task DoneLoadingScenes();

    bool IsSceneLoaded(string sceneName);
    bool IsLoadingInProgress(string sceneName);
    bool IsLoadingInProgress();

    string GetActiveSceneName();
    bool SetActiveScene(string sceneName);

    /// The last one that took the place of all others.
    string GetMainSceneName();
    bool TryGetMainSceneContainer([NotNullWhen(true)] out Container? container);
}

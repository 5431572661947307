/*
 * Loads and unloads the scenes of screens through the navigation service. Load doesn't lock the
 * input itself, so a caller that wants the player to wait must hold the result of BlockInput
 * around the call and dispose it afterwards. Failures don't throw here: they are logged, and the
 * caller gets null.
 */
using Engine.Input;
using Game.Shell;
using Game.Shell.Navigation;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Screens.Controllers;

public sealed class ScreenLoader(ISceneNavigationService navigation, ILoadingOverlay overlay, IEventSystemUtil eventSystem) : IScreenLoader
{
    public async Task<Container?> Load(
        string sceneName, Action<Container> extraBindings, IReadOnlyList<string>? allowedParentScenes, Action<float> progressChanged)
    {
        var loaded = await navigation.LoadScene(new(
            sceneName,
            LoadMode.AdditiveChild,
            extraBindings,
            sceneProgressChangedCallback: (_, _, progress) => progressChanged(progress),
            allowedParentScenes: allowedParentScenes,
            shouldLockInputs: false));
        if (loaded.IsOk) return loaded.Value;
        // A missing parent depends on which scenes are open, so it is only a warning; other error
        // codes are reported as errors.
        if (loaded.Error.errorCode == LoadSceneErrorCode.NotAllowedParentScene)
            VududuzLogger.LogWarning($"Required parent for '{sceneName}' is not loaded!");
        else
            VududuzLogger.LogReportedError($"Unexpected error occurred in {nameof(ScreenLoader)}: {loaded.Error}!");
        return null;
    }

    /// Unloads a scene and closes its screens. Does nothing if that has already begun.
    public Task Unload(string sceneName) => navigation.IsSceneLoaded(sceneName) ? navigation.UnloadScene(sceneName) : Task.CompletedTask;

    public IDisposable BlockInput(bool isCovered)
    {
        // Without a cover, the event system's lock is itself the scope. Otherwise StopLoading is
        // handed to the scope as the counterpart of StartLoading.
        if (!isCovered) return eventSystem.Lock();
        overlay.StartLoading();
        return new ScreenShowScope(overlay.StopLoading);
    }
}

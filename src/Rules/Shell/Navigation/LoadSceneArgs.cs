using Infrastructure.Wiring;

namespace Game.Shell.Navigation;

/// Options for loading a scene.
/// <param name="extraBindings">Adds services to the scene's container, before its own ones.</param>
/// <param name="sceneProgressChangedCallback">Receives the scene's name, the load mode, and the progress between 0 and maxProgress.</param>
/// <param name="allowedParentScenes">One of these scenes must be loaded. A child scene can use its services.</param>
public sealed record LoadSceneArgs(
    string sceneId,
    LoadMode loadMode,
    Action<Container>? extraBindings = null,
    LoadingScreenMode loadingScreenMode = LoadingScreenMode.None,
    Action<string, LoadMode, float>? sceneProgressChangedCallback = null,
    IReadOnlyList<string>? allowedParentScenes = null,
    bool shouldLockInputs = true,
    float maxProgress = 1);

public enum LoadMode
{
    /// Replaces all other scenes.
    Single = 0,
    Additive = 1,
    AdditiveChild = 2,

    /// Replaces all other scenes, and reloads the scene if it is already loaded.
    SingleReload = 3,
}

public enum LoadingScreenMode
{
    None = 0,

    /// Hides the loading screen when all tasks added with PushTaskToWaitFor are completed.
    ProgressAutoHide = 1,
    ProgressManualHide = 2,
}

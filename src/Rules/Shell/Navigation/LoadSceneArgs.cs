using Infrastructure.Wiring;

namespace Game.Shell.Navigation;

/// What somebody wants to have loaded.
/// <param name="extraBindings">Come before the scene's own services: what the caller gives along.</param>
/// <param name="sceneProgressChangedCallback">Hears the scene's name, how it is loaded, and from 0 to maxProgress how far it is.</param>
/// <param name="allowedParentScenes">One of them has to be loaded; a child sees its services.</param>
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
    /// Takes the place of all others.
    Single = 0,
    Additive = 1,
    AdditiveChild = 2,

    /// As Single, and anew if it is there already.
    SingleReload = 3,
}

public enum LoadingScreenMode
{
    None = 0,

    /// The scene appears when all that the loading screen waits for is done.
    ProgressAutoHide = 1,
    ProgressManualHide = 2,
}

using Infrastructure.Wiring;

namespace Game.Screens.Controllers;

/// Loads the scenes of screens as children of the main scene.
public interface IScreenLoader
{
    /// Loads a screen's scene and returns the container with its services. The first of allowedParentScenes that is loaded becomes its parent; null stands
    /// for the main scene. Returns null if loading has failed, which is logged.
    Task<Container?> Load(string sceneName, Action<Container> extraBindings, IReadOnlyList<string>? allowedParentScenes, Action<float> progressChanged);
    Task Unload(string sceneName);

    /// Blocks all input until the result is disposed. With isCovered, also shows the loading screen.
    IDisposable BlockInput(bool isCovered);
}

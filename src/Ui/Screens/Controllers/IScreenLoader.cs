using Infrastructure.Wiring;

namespace Game.Screens.Controllers;

/// Loads the scenes of screens into the main scene.
public interface IScreenLoader
{
    /// The services of the scene, or null when it can't be had; why is in the log.
    Task<Container?> Load(string sceneName, Action<Container> extraBindings, IReadOnlyList<string>? allowedParentScenes, Action<float> progressChanged);
    Task Unload(string sceneName);

    /// Keeps the player from touching anything, until it is disposed. Covered, he also sees that he has to wait.
    IDisposable MakeWait(bool isCovered);
}

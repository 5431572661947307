namespace Infrastructure.Wiring;

/// Finds services of a scene from outside.
public interface ISceneServiceLocator
{
    /// The scene's service. Null if the scene isn't loaded or has no such service.
    T? TryLocate<T>(string? sceneName) where T : class;
}

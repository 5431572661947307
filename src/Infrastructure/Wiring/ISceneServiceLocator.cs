namespace Infrastructure.Wiring;

/// The services of a scene, for those who live outside of it.
public interface ISceneServiceLocator
{
    /// Null when the scene is not loaded or doesn't know the service.
    T? TryLocate<T>(string? sceneName) where T : class;
}

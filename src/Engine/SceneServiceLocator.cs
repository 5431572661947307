/*
 * Looks up a service by scene name; null if no such scene is loaded.
 */
using Infrastructure.Wiring;

namespace Engine;

public sealed class SceneServiceLocator(Scenes scenes) : ISceneServiceLocator
{
    public T? TryLocate<T>(string? sceneName) where T : class => scenes.Find(sceneName)?.Services?.TryGet<T>();
}

namespace Engine;

/// Anything that has a place in a scene: an object, or a component through its object.
public interface ISceneElement
{
    SceneObject Object { get; }
}

using Engine;

namespace Game.Spare;

/// Lets things that were made for one width grow and shrink with their object.
public sealed class ScalableSceneObjects(float originalSize, params SceneObject[] things) : Component, ILayout
{
    readonly float firstSize = originalSize;

    public float OriginalSize { get; set; } = originalSize;

    public void ResetOriginalSize() => OriginalSize = firstSize;

    public void LayOut()
    {
        foreach (var thing in things) thing.Scale = new(Object.Size.X / OriginalSize);
    }
}

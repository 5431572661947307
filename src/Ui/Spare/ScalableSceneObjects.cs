using Engine;

namespace Game.Spare;

/// Scales objects in proportion to the width of their parent. If it is originalSize wide, their scale is 1.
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

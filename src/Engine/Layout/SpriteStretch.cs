using Engine.Drawing;

namespace Engine.Layout;

/// Scales a background until it covers the stage or its parent.
public sealed class SpriteStretch : Component, ILayout
{
    /// If false, width and height are scaled independently.
    public bool keepAspectRatio { get; init; }

    public bool isInParent { get; init; }

    public void LayOut()
    {
        var cover = (isInParent ? Object.Parent!.Size : this.StageSize) / Object.Size;
        Object.Scale = keepAspectRatio ? new(Math.Max(cover.X, cover.Y)) : cover;
    }
}

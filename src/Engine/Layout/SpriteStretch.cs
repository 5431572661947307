using Engine.Drawing;

namespace Engine.Layout;

/// Scales a background until it covers the stage or its parent.
public sealed class SpriteStretch : Component, ILayout
{
    /// True to keep the proportions of the background: it is then enlarged until it covers the whole area, and can extend beyond it. Otherwise it is
    /// stretched to the area's exact size.
    public bool keepAspectRatio { get; init; }

    public bool isInParent { get; init; }

    public void LayOut()
    {
        var cover = (isInParent ? Object.Parent!.Size : this.StageSize) / Object.Size;
        Object.Scale = keepAspectRatio ? new(Math.Max(cover.X, cover.Y)) : cover;
    }
}

using Engine.Drawing;

namespace Engine.Layout;

/// Scales a background until it covers the whole stage.
public sealed class SpriteStretch : Component, ILayout
{
    /// Else it is stretched in both ways apart.
    public bool keepAspectRatio { get; init; }

    public void LayOut()
    {
        var cover = this.StageSize / Object.Size;
        Object.Scale = keepAspectRatio ? new(Math.Max(cover.X, cover.Y)) : cover;
    }
}

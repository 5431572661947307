using Engine.Drawing;

namespace Engine.Layout;

/// Reaches as far beyond the sides of its parent as the window does beyond those of the stage.
public sealed class EdgeToEdge : Component, ILayout
{
    public void LayOut() => Object.SizeDelta = Object.SizeDelta with { X = this.WindowSize.X - this.StageSize.X };
}

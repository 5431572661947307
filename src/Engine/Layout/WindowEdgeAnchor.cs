using Engine.Drawing;

namespace Engine.Layout;

/// Counts from the window's left edge, wherever its parent begins.
public sealed class WindowEdgeAnchor : Component, ILayout
{
    /// From its right edge. Of parts that stand side by side, the left one ends where the right one begins, and the right one keeps its own edge.
    public bool IsRight { get; init; }

    public void LayOut()
    {
        var parent = Object.Parent!;
        var (scale, middle) = (parent.World.M11, parent.World.M31);
        if (scale == 0 || parent.Size.X == 0) return;             // nothing is seen of it yet
        var edge = IsRight ? this.WindowSize.X / 2 + 2 * Math.Min(0, middle) : -this.WindowSize.X / 2;
        var share = IsRight && middle >= 1 ? 1 : ((edge - middle) / scale - parent.Min.X) / parent.Size.X;
        (Object.AnchorMin, Object.AnchorMax) = (Object.AnchorMin with { X = share }, Object.AnchorMax with { X = share });
    }
}

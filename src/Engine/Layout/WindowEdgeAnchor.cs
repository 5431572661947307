using Engine.Drawing;

namespace Engine.Layout;

/// Positions its object relative to the window's left edge, instead of the parent's.
public sealed class WindowEdgeAnchor : Component, ILayout
{
    /// If true, the object is positioned relative to the right edge. If two parts stand side by side, the left one ends where the right one begins, and the
    /// right one keeps its own edge.
    public bool IsRight { get; init; }

    public void LayOut()
    {
        var parent = Object.Parent!;
        var (scale, middle) = (parent.World.M11, parent.World.M31);
        if (scale == 0 || parent.Size.X == 0) return;             // the object isn't visible yet
        var edge = IsRight ? this.WindowSize.X / 2 + 2 * Math.Min(0, middle) : -this.WindowSize.X / 2;
        var share = IsRight && middle >= 1 ? 1 : ((edge - middle) / scale - parent.Min.X) / parent.Size.X;
        (Object.AnchorMin, Object.AnchorMax) = (Object.AnchorMin with { X = share }, Object.AnchorMax with { X = share });
    }
}

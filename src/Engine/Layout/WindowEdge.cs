using Engine.Drawing;

namespace Engine.Layout;

/// Counts from the window's left edge, wherever its parent begins.
public sealed class WindowEdge : Component, ILayout
{
    public void LayOut()
    {
        var parent = Object.Parent!;
        var (scale, middle) = (parent.World.M11, parent.World.M31);
        if (scale == 0 || parent.Size.X == 0) return;             // nothing is seen of it yet
        var share = ((-this.WindowSize.X / 2 - middle) / scale - parent.Min.X) / parent.Size.X;
        (Object.AnchorMin, Object.AnchorMax) = (Object.AnchorMin with { X = share }, Object.AnchorMax with { X = share });
    }
}

using Engine.Drawing;

namespace Engine.Layout;

/// As wide as the window, in a parent that stands in its middle.
public sealed class EdgeToEdge : Component, ILayout
{
    public void LayOut()
    {
        var scale = Math.Abs(Object.World.M11);
        if (scale == 0) return;                                   // nothing is seen of it yet
        var ofParent = Object.Parent!.Size.X * (Object.AnchorMax.X - Object.AnchorMin.X);
        Object.SizeDelta = Object.SizeDelta with { X = this.WindowSize.X / scale - ofParent };
    }
}

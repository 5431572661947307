using Engine.Drawing;

namespace Engine.Layout;

/// As wide as the window, in a parent that stands in its middle. In one beside that it reaches further, so that its middle stays the parent's.
public sealed class WindowWidthLayout : Component, ILayout
{
    public void LayOut()
    {
        var scale = Math.Abs(Object.World.M11);
        if (scale == 0) return;                                   // nothing is seen of it yet
        var parent = Object.Parent!;
        var ofParent = parent.Size.X * (Object.AnchorMax.X - Object.AnchorMin.X);
        Object.SizeDelta = Object.SizeDelta with { X = (this.WindowSize.X + 2 * Math.Abs(parent.World.M31)) / scale - ofParent };
    }
}

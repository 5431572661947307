using Engine.Drawing;

namespace Engine.Layout;

/// Makes its object as wide as the window. If the parent isn't in the window's middle, it is wide enough to cover the window and stay centred on the parent.
public sealed class FillWindowWidthLayout : Component, ILayout
{
    public void LayOut()
    {
        var scale = Math.Abs(Object.World.M11);
        if (scale == 0) return;                                   // the object isn't visible yet
        var parent = Object.Parent!;
        var anchoredWidth = parent.Size.X * (Object.AnchorMax.X - Object.AnchorMin.X);
        Object.SizeDelta = Object.SizeDelta with { X = (this.WindowSize.X + 2 * Math.Abs(parent.World.M31)) / scale - anchoredWidth };
    }
}

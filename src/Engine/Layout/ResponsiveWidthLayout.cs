using System.Numerics;
using Engine.Building;
using Engine.Drawing;

namespace Engine.Layout;

/// From the top to the bottom of its parent, in the middle. Where the window has room for it, it is broad: lists in it then have two columns.
/// A window a little too narrow for that shows it a little smaller.
public sealed class ResponsiveWidthLayout : Component, ILayout
{
    const float Smallest = .88f, Margin = 12;
    bool isBroad;

    public float Width { get; set; }
    public float Broad { get; set; }
    public float Top { get; set; }

    /// Where it is broad, if that is another place.
    public float? BroadTop { get; set; }
    public float Bottom { get; set; }

    /// Hears when it becomes broad or narrow.
    public Action<bool>? Changed { get; set; }

    public void LayOut()
    {
        var fit = (this.WindowSize.X - 2 * Margin) / Broad;
        var (wasBroad, scale) = (isBroad, fit < Smallest ? 1 : Math.Min(1, fit));
        isBroad = fit >= Smallest;
        var top = isBroad ? BroadTop ?? Top : Top;
        var height = Object.Parent!.Size.Y - top - Bottom;
        Object.Tall(isBroad ? Broad : Width, top, Bottom).SizeDelta += new Vector2(0, height / scale - height);
        Object.Scale = new(scale);
        if (isBroad != wasBroad) Changed?.Invoke(isBroad);
    }
}

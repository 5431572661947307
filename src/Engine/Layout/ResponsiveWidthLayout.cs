using System.Numerics;
using Engine.Building;
using Engine.Drawing;

namespace Engine.Layout;

/// From the top to the bottom of its parent, in the middle. Where the window has room for it, it is broad: lists in it then have two columns.
/// A window a little too narrow for that shows it a little smaller.
public sealed class ResponsiveWidthLayout : Component, ILayout
{
    const float Smallest = .88f, Margin = 12;
    bool? wasBroad;

    public float Width { get; set; }
    public float Broad { get; set; }
    public float Top { get; set; }

    /// Where it is broad, if that is another place.
    public float? BroadTop { get; set; }
    public float Bottom { get; set; }

    /// Hears whether it is broad, at first and whenever that changes.
    public Action<bool>? Changed { get; set; }

    public void LayOut()
    {
        var fit = (this.WindowSize.X - 2 * Margin) / Broad;
        var isBroad = fit >= Smallest;
        var scale = isBroad ? Math.Min(1, fit) : 1;
        var top = isBroad ? BroadTop ?? Top : Top;
        var height = Object.Parent!.Size.Y - top - Bottom;
        Object.Tall(isBroad ? Broad : Width, top, Bottom).SizeDelta += new Vector2(0, height / scale - height);
        Object.Scale = new(scale);
        if (isBroad == wasBroad) return;
        wasBroad = isBroad;
        Changed?.Invoke(isBroad);
    }
}

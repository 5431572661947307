using System.Numerics;
using Engine.Building;
using Engine.Drawing;

namespace Engine.Layout;

/// Fills its parent's height with a fixed width. If the window is wide enough it becomes wider, and lists inside get two columns. If the window is slightly
/// too narrow for that, it is scaled down.
public sealed class ResponsiveWidthLayout : Component, ILayout
{
    const float Smallest = .88f, Margin = 12;
    bool? wasWide;

    public float Width { get; set; }
    public float WideWidth { get; set; }
    public float Top { get; set; }

    /// The object's top margin while it has its greater width, WideWidth. Null: the same as otherwise.
    public float? WideTop { get; set; }
    public float Bottom { get; set; }

    /// Called after the first layout and whenever the window has become wide enough for the object's wide layout, or too narrow for it. The parameter is true
    /// for the wide layout.
    public Action<bool>? Changed { get; set; }

    public void LayOut()
    {
        var fit = (this.WindowSize.X - 2 * Margin) / WideWidth;
        var isWide = fit >= Smallest;
        var scale = isWide ? Math.Min(1, fit) : 1;
        var top = isWide ? WideTop ?? Top : Top;
        var height = Object.Parent!.Size.Y - top - Bottom;
        Object.FullHeight(isWide ? WideWidth : Width, top, Bottom).SizeDelta += new Vector2(0, height / scale - height);
        Object.Scale = new(scale);
        if (isWide == wasWide) return;
        wasWide = isWide;
        Changed?.Invoke(isWide);
    }
}

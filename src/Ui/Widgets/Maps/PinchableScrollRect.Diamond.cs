using System.Numerics;
using Engine;

namespace Game.Widgets.Maps;

/// The part of the map that keeps the centre of the visible area within a diamond, for maps whose corners are empty.
partial class PinchableScrollRect
{
    public bool clampViewportToDiamond { get; set; }

    /// The distance by which the diamond-shaped area, to which the view can be limited, extends beyond the map on each side. Negative values make the area
    /// smaller.
    public EdgeInsets DiamondDeltas { get; init; }

    void KeepInDiamond()
    {
        if (!clampViewportToDiamond) return;
        var (map, view) = (Object.Size / 2, Object.Parent!.Size / 2);
        var right = (map.X + DiamondDeltas.Right) * ContentScale - view.X;
        var left = (map.X + DiamondDeltas.Left) * ContentScale - view.X;
        var top = (map.Y + DiamondDeltas.Top) * ContentScale - view.Y;
        var bottom = (map.Y + DiamondDeltas.Bottom) * ContentScale - view.Y;
        if (Math.Min(Math.Min(right, left), Math.Min(top, bottom)) <= 0) return;
        var place = InView(Middle) - (Object.Local.Translation + (Object.Min + map) * ContentScale);
        if (Math.Abs(place.X) / (place.X > 0 ? right : left) + Math.Abs(place.Y) / (place.Y > 0 ? top : bottom) <= 1) return;
        ReadOnlySpan<Vector2> corners = [new(right, 0), new(0, top), new(-left, 0), new(0, -bottom), new(right, 0)];
        var nearest = corners[0];
        for (var i = 1; i < corners.Length; i++)
            if (Nearest(place, corners[i - 1], corners[i]) is var point && Vector2.Distance(place, point) < Vector2.Distance(place, nearest)) nearest = point;
        Object.Position += place - nearest;
    }

    /// The point nearest to `place` on the line between two corners of the diamond-shaped area that limits the map's movement.
    static Vector2 Nearest(Vector2 place, Vector2 from, Vector2 to)
    {
        var line = to - from;
        return from + line * Math.Clamp(Vector2.Dot(place - from, line) / line.LengthSquared(), 0, 1);
    }
}

using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Screens.Tooltips;

/// The position at which a tooltip points. The tooltip is placed below objects in the upper half of the screen, and above all others.
readonly record struct TooltipAnchor(Vector2 Point, bool IsCardBelow)
{
    public static TooltipAnchor Of(SceneObject owner, bool standsAbove = false)
    {
        var (min, max) = owner.PointBounds;
        var middle = (min + max) / 2;
        var isHigh = !standsAbove && middle.Y < owner.StageSize.Y / 2;
        return new(middle with { Y = isHigh ? max.Y : min.Y }, isHigh);
    }

    /// Returns the position moved by an offset. A positive y moves the tooltip away from its owner.
    public TooltipAnchor Moved(Vector2 offset) => this with { Point = Point + offset * Away };

    public Vector2 OffsetTo(Vector2 point) => (point - Point) * Away;

    Vector2 Away => new(1, IsCardBelow ? 1 : -1);
}

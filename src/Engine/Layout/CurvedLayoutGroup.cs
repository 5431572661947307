using System.Numerics;

namespace Engine.Layout;

/// Side by side along an arc, each upright. The middle of the arc stands in the middle of the room.
public sealed class CurvedLayoutGroup : Arrangement
{
    /// In degrees, up to a whole circle; 0 is a straight row. It runs from the right to the left, and its ends bend upwards.
    public float ArcAngle { get; init => field = Math.Clamp(value, 0, 360); } = 180;

    /// Turns the whole arc, in degrees: at 180 it runs from the left, and its ends hang down.
    public float AnchorAngleDeg { get; init; }
    public float Spacing { get; init; }

    protected override void Arrange(ReadOnlySpan<SceneObject> shown)
    {
        var length = -Spacing;
        foreach (var child in shown) length += child.Size.X + Spacing;
        var way = -length / 2;
        foreach (var child in shown)
        {
            child.AnchorMin = child.AnchorMax = child.Pivot = new(.5f);
            child.Position = PlaceAt(way + child.Size.X / 2, length);
            way += child.Size.X + Spacing;
        }
    }

    Vector2 PlaceAt(float way, float length)
    {
        if (ArcAngle == 0 || length <= 0) return new(way, 0);
        var (radius, anchor) = (length / float.DegreesToRadians(ArcAngle), float.DegreesToRadians(AnchorAngleDeg));
        var angle = anchor - way / radius;
        return radius * new Vector2(MathF.Sin(angle) - MathF.Sin(anchor), MathF.Cos(anchor) - MathF.Cos(angle));
    }
}

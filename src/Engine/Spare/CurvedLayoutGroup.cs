using System.Numerics;
using Engine.Layout;
using Engine.Typography;

namespace Engine.Spare;

/// Places its children upright along an arc, which may be animated.
public sealed class CurvedLayoutGroup : Arrangement
{
    /// The arc's angle in degrees, up to a full circle; 0 is a straight row. It runs from right to left, with its ends bent upwards.
    public float ArcAngle { get; set => Change(ref field, Math.Clamp(value, 0, 360)); } = 180;

    /// Rotates the arc on which the children are placed, in degrees. At 180, it runs from left to right, with its ends bent downwards.
    public float AnchorAngleDeg { get; set => Change(ref field, (value % 360 + 360) % 360); }
    public float Spacing { get; set => Change(ref field, Math.Max(0, value)); }

    /// The vertical alignment of the arc along which the children are placed.
    public Align Align { get; init; } = Align.Middle;
    public Align AlignDown { get; init; } = Align.Middle;

    protected override void Arrange(ReadOnlySpan<SceneObject> shown)
    {
        var room = Vector2.Max(Vector2.Zero, Object.Size - new Vector2(Padding.Width, Padding.Height));
        var middle = new Vector2(Padding.Left, -Padding.Top) + room * new Vector2((int)Align, -(int)AlignDown) / 2;
        var length = -Spacing;
        foreach (var child in shown) length += child.Size.X + Spacing;
        var distance = -length / 2;
        foreach (var child in shown)
        {
            (child.AnchorMin, child.AnchorMax, child.Pivot) = (Vector2.UnitY, Vector2.UnitY, new(.5f));
            child.Rotation = 0;
            child.Position = middle + PlaceAt(distance + child.Size.X / 2, length);
            distance += child.Size.X + Spacing;
        }
    }

    Vector2 PlaceAt(float distance, float length)
    {
        if (ArcAngle == 0 || length <= 0) return new(distance, 0);
        var (radius, anchor) = (length / float.DegreesToRadians(ArcAngle), float.DegreesToRadians(AnchorAngleDeg));
        var angle = anchor - distance / radius;
        return radius * new Vector2(MathF.Sin(angle) - MathF.Sin(anchor), MathF.Cos(anchor) - MathF.Cos(angle));
    }

    void Change(ref float setting, float value)
    {
        setting = value;
        RefreshLayout();
    }
}

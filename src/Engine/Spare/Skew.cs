using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Spare;

/// Skews its object with all children.
public sealed class Skew : SubtreeRenderTransform
{
    /// How the object is skewed. X: how far a point moves right per unit of its height. Y: how far it moves up per unit of its distance to the right.
    public Vector2 Slant { get; set; }

    /// The point that doesn't move when the object is skewed, as a share of the object's rectangle from the lower left corner.
    public Vector2 Origin { get; set; } = new(.5f, 0);

    protected override bool IsIdentity => Slant == default;

    internal override void Open(SKCanvas canvas, SKMatrix place)
    {
        canvas.Save();
        var origin = place.MapPoint(Origin.X * Object.Size.X, (1 - Origin.Y) * Object.Size.Y);
        canvas.Translate(origin);
        canvas.Skew(-Slant.X, -Slant.Y);
        canvas.Translate(-origin.X, -origin.Y);
    }

    internal override void Close(SKCanvas canvas, SKMatrix place) => canvas.Restore();
}

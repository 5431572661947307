using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// Leans its branch, as if the upper edge were pushed aside.
public sealed class Skew : ViewTransform
{
    /// How far a point moves to the right for each unit that it stands above the origin, and upwards for each that it stands to its right.
    public Vector2 Slant { get; set; }

    /// What stays in its place, as shares of the rectangle from the lower left corner.
    public Vector2 Origin { get; set; } = new(.5f, 0);

    protected override bool IsClear => Slant == default;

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

using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// A line through points, relative to the object's pivot, y upwards. Can also be a row of moving dots.
public sealed class Line : Graphic
{
    readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };

    public IReadOnlyList<Vector2> Points { get; set; } = [];
    public required float Width { get; init; }

    /// The distance between the dots of the line; 0 draws a solid line.
    public float Step { get; init; }

    /// The speed at which the dots of a dotted line move along it, in units per second.
    public float Speed { get; set; }

    protected internal override bool AppliesEffectPaint => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        (paint.Color, paint.StrokeWidth) = (Tint, Width);
        canvas.Translate(-Object.Min.X, size.Y + Object.Min.Y);
        canvas.Scale(1, -1);
        var next = Step == 0 ? 0 : (float)(Speed * Loop.Time % Step);       // distance to the next dot
        for (var i = 1; i < Points.Count; i++)
        {
            var (start, end) = (Points[i - 1], Points[i]);
            if (Step == 0) canvas.DrawLine(start, end, paint);
            else next = DrawDots(canvas, start, end, next);
        }
    }

    protected override void OnDestroy() => paint.Dispose();

    /// Draws the dots on one straight part of a dotted line, beginning at the distance `next` from its start. Returns how far the next dot lies beyond its
    /// end.
    float DrawDots(SKCanvas canvas, Vector2 start, Vector2 end, float next)
    {
        var length = Vector2.Distance(start, end);
        for (; next < length; next += Step) canvas.DrawPoint(Vector2.Lerp(start, end, next / length), paint);
        return next - length;
    }
}

using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// A line through points that count from the object's pivot, y upwards. Or a row of dots that may run along it.
public sealed class Line : Graphic
{
    readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };

    public IReadOnlyList<Vector2> Points { get; set; } = [];
    public required float Width { get; init; }

    /// From one dot to the next; 0: the line is unbroken.
    public float Step { get; init; }

    /// How far the dots run in a second.
    public float Pace { get; set; }

    protected internal override bool UsesLight => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        (paint.Color, paint.StrokeWidth) = (Tint, Width);
        canvas.Translate(-Object.Min.X, size.Y + Object.Min.Y);
        canvas.Scale(1, -1);
        var next = Step == 0 ? 0 : (float)(Pace * Loop.Time % Step);       // so far it is to the next dot
        for (var i = 1; i < Points.Count; i++)
        {
            var (start, end) = (Points[i - 1], Points[i]);
            if (Step == 0) canvas.DrawLine(start, end, paint);
            else next = DrawDots(canvas, start, end, next);
        }
    }

    protected override void OnDestroy() => paint.Dispose();

    /// Tells how far beyond the end the next dot lies.
    float DrawDots(SKCanvas canvas, Vector2 start, Vector2 end, float next)
    {
        var length = Vector2.Distance(start, end);
        for (; next < length; next += Step) canvas.DrawPoint(Vector2.Lerp(start, end, next / length), paint);
        return next - length;
    }
}

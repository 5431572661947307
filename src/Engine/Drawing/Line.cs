using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// A line through points that count from the object's pivot, y upwards. Its dashes may run along it.
public sealed class Line : Graphic
{
    readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };

    public IReadOnlyList<Vector2> Points { get; set; } = [];
    public required float Width { get; init; }

    /// How long a dash and a gap are, in turns.
    public float[] Dashes { get; init; } = [];

    /// How far the dashes run in a second.
    public float Pace { get; set; }

    protected internal override bool UsesLight => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (Points.Count < 2) return;
        using var builder = new SKPathBuilder();
        for (var i = 0; i < Points.Count; i++)
        {
            var place = new SKPoint(Points[i].X - Object.Min.X, size.Y + Object.Min.Y - Points[i].Y);
            if (i == 0) builder.MoveTo(place);
            else builder.LineTo(place);
        }
        using var path = builder.Detach();
        using var effect = Dashes.Length == 0 ? null : SKPathEffect.CreateDash(Dashes, (float)(-Pace * Loop.Time % Dashes.Sum()));
        (paint.Color, paint.StrokeWidth, paint.PathEffect) = (Tint, Width, effect);
        canvas.DrawPath(path, paint);
    }

    protected override void OnDestroy() => paint.Dispose();
}

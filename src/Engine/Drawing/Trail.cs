/*
 * Records the object's world positions in LateUpdate and strokes them in Draw as line segments,
 * oldest first. Both share one queue in time order, so expired points are dropped from its front.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// Follows its object, thinner and paler the longer ago it was there.
public sealed class Trail : Graphic, ILateUpdate
{
    readonly Queue<(double Time, Vector2 Place)> way = new();
    readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
    Vector2 last;

    public required float Width { get; init; }

    /// So long it stays behind.
    public float Seconds { get; init; } = .4f;

    protected internal override bool UsesLight => true;

    public void Clear() => way.Clear();

    public void LateUpdate()
    {
        while (way.TryPeek(out var oldest) && oldest.Time < Loop.Time - Seconds) way.Dequeue();
        // A resting object adds no points, so its trail shrinks away as the old ones expire.
        if (last == this.WorldPosition) return;
        last = this.WorldPosition;
        way.Enqueue((Loop.Time, last));
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        SKPoint? last = null;
        foreach (var (time, place) in way)
        {
            var next = ToPoint(this.ToLocal(place) - Object.Min, size);
            // Falls from 1 for a new point to 0 at Seconds: with .4, a point .1 old gives .75 of
            // Width and of the tint's alpha.
            var share = 1 - (float)((Loop.Time - time) / Seconds);
            (paint.Color, paint.StrokeWidth) = (Tint.WithAlpha((byte)(Tint.Alpha * share)), Width * share);
            if (last is { } start) canvas.DrawLine(start, next, paint);
            last = next;
        }
    }

    protected override void OnDisable() => Clear();
    protected override void OnDestroy() => paint.Dispose();

    /// <summary>
    /// Flips y, which grows upwards in place but downwards on the canvas.
    /// </summary>
    static SKPoint ToPoint(Vector2 place, Vector2 size) => new(place.X, size.Y - place.Y);
}

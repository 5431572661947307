/*
 * Places dots evenly on a circle and makes each more opaque than the one before, from .25 to .95.
 * The picture itself is still; it contains no movement.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The image of a loading animation: eight dots in a ring with increasing brightness.
sealed record SpinnerDots : WidgetSprite
{
    const int Count = 8;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var radius = size.Width * .36f;
        for (var i = 0; i < Count; i++)
        {
            // The first dot is on the right, and as y grows downwards, the following ones go
            // clockwise.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Count);
            DrawDot(painter, new(size.Width / 2 + radius * cos, size.Height / 2 + radius * sin), size.Width * .1f, .25 + i * .1);
        }
    }

    static void DrawDot(SurfacePainter painter, SKPoint middle, float radius, double opacity)
    {
        var dot = new RoundedRect(SKRect.Create(middle.X - radius, middle.Y - radius, 2 * radius, 2 * radius), radius);
        // The ink disc is 2 larger and drawn first, so it remains as a rim.
        painter.Fill(dot.Inset(-2), RgbColor.Ink.Alpha(opacity));
        painter.Fill(dot, RgbColor.White.Alpha(opacity));
    }
}

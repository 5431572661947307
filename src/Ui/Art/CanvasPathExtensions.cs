/*
 * Adds fills and lines for VectorPath shapes to a Skia canvas. The methods build a path and an
 * antialiased paint for a single call and dispose of both, so nothing is kept between calls.
 */
using SkiaSharp;

namespace Game.Art;

/// Draws shapes directly on a canvas, for pictures that are defined in code instead of in a drawing file.
static class CanvasPathExtensions
{
    extension(SKCanvas canvas)
    {
        public void Fill(VectorPath shape, SKColor color)
        {
            using var path = shape.Path();
            using var paint = new SKPaint { IsAntialias = true, Color = color };
            canvas.DrawPath(path, paint);
        }

        /// Fills the shape with a vertical gradient.
        public void Fill(VectorPath shape, RgbColor upper, RgbColor lower)
        {
            using var path = shape.Path();
            // The tight bounds follow the curve itself rather than its control points, so the two
            // colours lie at the visible top and bottom edges.
            var bounds = path.TightBounds;
            using var shader = SKShader.CreateLinearGradient(
                new(0, bounds.Top), new(0, bounds.Bottom), [upper, lower], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            canvas.DrawPath(path, paint);
        }

        public void Line(VectorPath way, float width, SKColor color, params float[] dashes)
        {
            using var path = way.Path();
            // Without dashes the effect is null and the line is solid. Otherwise Skia needs an
            // even number of lengths, on and off in turn. The round caps add half the width at
            // both ends: 4, 6 at width 2 shows dashes of 6 and gaps of 4.
            using var effect = dashes.Length == 0 ? null : SKPathEffect.CreateDash(dashes, 0);
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeCap = SKStrokeCap.Round,
                StrokeJoin = SKStrokeJoin.Round,
                StrokeWidth = width,
                Color = color,
                PathEffect = effect,
            };
            canvas.DrawPath(path, paint);
        }
    }
}

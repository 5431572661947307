using SkiaSharp;

namespace Game.Art;

/// Draws what has no ink of its own.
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

        /// From one tone at the top to another at the bottom.
        public void Fill(VectorPath shape, Tone upper, Tone lower)
        {
            using var path = shape.Path();
            var bounds = path.TightBounds;
            using var shader = SKShader.CreateLinearGradient(
                new(0, bounds.Top), new(0, bounds.Bottom), [upper, lower], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            canvas.DrawPath(path, paint);
        }

        public void Line(VectorPath way, float width, SKColor color, params float[] dashes)
        {
            using var path = way.Path();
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

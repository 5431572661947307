using SkiaSharp;

namespace Engine.Typography;

/// Draws shaped text with an outline.
sealed class OutlinedTextPainter
{
    readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    /// Draws outline and fill separately: in one step, overlapping contours of a letter would leave gaps.
    public void Draw(SKCanvas canvas, SKTextBlob textBlob, SKPoint at, SKColor color, float line, SKShader? shades = null)
    {
        paint.Color = color;
        paint.Shader = shades;
        if (line > 0)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = line;
            canvas.DrawText(textBlob, at.X, at.Y, paint);
        }
        paint.Style = SKPaintStyle.Fill;
        canvas.DrawText(textBlob, at.X, at.Y, paint);
    }

    /// Draws a style's outline, and again further down if it has a drop shadow. `extraThickness` is added to the width of the outline.
    public void DrawOutline(SKCanvas canvas, SKTextBlob textBlob, SKPoint at, TextStyle style, float extraThickness)
    {
        if (style.OutlineWidth == 0) return;
        var line = 2 * style.OutlineWidth + extraThickness;
        if (style.Drop > 0) Draw(canvas, textBlob, at + new SKPoint(0, style.Drop), style.Outline, line);
        Draw(canvas, textBlob, at, style.Outline, line);
    }

    public void Underline(SKCanvas canvas, SKRect place, SKColor color)
    {
        paint.Color = color;
        canvas.DrawRect(place, paint);
    }
}

/*
 * Draws one mark per call, so the order of the calls decides what covers what. Draw applies the
 * mark's matrix, skips marks outside the canvas's clip and passes the others on by kind. All
 * helpers end in Fill or Stroke, which share a single paint and set its style and colour each
 * time. Shader and blend mode aren't set there, so whoever changes them must reset them
 * afterwards.
 */
using SkiaSharp;

namespace Game.Art;

/// Draws the shapes of a vector drawing, with shading for light from the upper left.
public sealed class VectorDrawingPainter(SKCanvas canvas, float outlineWidth) : IDisposable
{
    readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };

    public void Dispose() => paint.Dispose();

    public void Draw(Mark mark)
    {
        canvas.Save();
        canvas.Concat(mark.Place);
        // Outlines extend beyond the bounds of the path. Without this margin, a mark would vanish
        // while its outline is still visible at the edge.
        var reach = Math.Max(outlineWidth, mark.Width ?? 0);
        if (!canvas.QuickReject(SKRect.Inflate(mark.Outline.Bounds, reach, reach))) DrawInSight(mark);
        canvas.Restore();
    }

    void DrawInSight(Mark mark)
    {
        using var path = mark.Outline.Path();
        switch (mark.Kind)
        {
            case DrawingMarkKind.Part:
                Part(mark, path);
                break;
            case DrawingMarkKind.Flat:
                Fill(path, mark.Dye.Tone.Alpha(mark.Opacity));
                break;
            case DrawingMarkKind.Line:
                // A Line needs a width, as Value throws on null.
                Stroke(path, mark.Dye.Tone.Alpha(mark.Opacity), mark.Width!.Value, SKPaintStyle.Stroke);
                break;
            case DrawingMarkKind.Glow:
                Glow(mark, path);
                break;
        }
    }

    void Part(Mark mark, SKPath path)
    {
        var rgbColor = mark.Dye.Tone;
        var width = mark.Width ?? outlineWidth;
        // The stroke is centred on the path, so only half of it lies outside. A width of 3 is
        // stroked with 6, and Face then covers the inner 3.
        if (width > 0) Stroke(path, RgbColor.Ink.Mix(rgbColor, .16), width * 2, SKPaintStyle.StrokeAndFill);
        Face(path, rgbColor);
        canvas.Save();
        // The crescents fill everything outside a moved copy, even far from the shape. The clip
        // keeps them inside it.
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        // With a depth of 10, the copy moves 10 left and 11.5 up, which leaves a dark strip at the
        // lower right. The highlight's copy moves 3.8 right and 4.5 down, leaving a narrower strip
        // at the upper left.
        Crescent(mark.Outline, -mark.Depth, -mark.Depth * 1.15f, rgbColor.Dark(.26));
        Crescent(mark.Outline, mark.Depth * .38f, mark.Depth * .45f, rgbColor.Light(mark.IsMetal ? .75 : .34));
        if (mark.IsMetal) Glint(mark.Outline.Bounds);
        canvas.Restore();
    }

    /// Fills a shape with a gradient that is stretched to its size.
    void Face(SKPath path, RgbColor color)
    {
        // Tight bounds leave out control points beyond the curve, so the gradient spans the
        // visible shape. It is defined in a unit square, which the matrix first scales and then
        // moves.
        var bounds = path.TightBounds;
        var stretch = SKMatrix.CreateTranslation(bounds.Left, bounds.Top).PreConcat(SKMatrix.CreateScale(bounds.Width, bounds.Height));
        using var shader = SKShader.CreateLinearGradient(default, new(.35f, 1),
            [color.Light(.14), color, color.Dark(.08)], [0, .55f, 1], SKShaderTileMode.Clamp, stretch);
        Fill(path, shader);
    }

    /// Fills the part of the shape that isn't covered by a moved copy of it. Used for shadows and highlights.
    void Crescent(VectorPath outline, float x, float y, RgbColor color)
    {
        using var rest = outline.Move(x, y).Path();
        rest.FillType = SKPathFillType.InverseEvenOdd;
        Fill(rest, color);
    }

    void Glint(SKRect bounds)
    {
        // The band is centred on the origin, so that it turns around its own middle before it is
        // moved into place. At a size of 100 it is 14 wide and 200 long, enough to cross the shape
        // at a slant. The caller's clip cuts off the rest.
        var size = Math.Max(bounds.Width, bounds.Height);
        using var band = VectorPath.Box(-size * .07, -size, size * .14, size * 2)
            .Turn(32)
            .Move(bounds.MidX - bounds.Width * .12, bounds.MidY)
            .Path();
        Fill(band, RgbColor.White.Alpha(.35));
    }

    void Glow(Mark mark, SKPath path)
    {
        var (bounds, rgbColor) = (mark.Outline.Bounds, mark.Dye.Tone);
        // Fades to transparent at half the width. Clamp keeps everything farther out transparent,
        // such as the ends of a tall shape.
        using var shader = SKShader.CreateRadialGradient(new(bounds.MidX, bounds.MidY), bounds.Width / 2,
            [rgbColor.Alpha(mark.Opacity), rgbColor.Alpha(0)], SKShaderTileMode.Clamp);
        paint.BlendMode = SKBlendMode.Screen;
        Fill(path, shader);
        paint.BlendMode = SKBlendMode.SrcOver;
    }

    void Fill(SKPath path, SKShader shader)
    {
        paint.Shader = shader;
        // The paint's alpha also applies to shaders. Opaque white keeps the shader's own
        // transparency.
        Fill(path, SKColors.White);
        paint.Shader = null;
    }

    void Fill(SKPath path, SKColor color)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Color = color;
        canvas.DrawPath(path, paint);
    }

    void Stroke(SKPath path, SKColor color, float width, SKPaintStyle style)
    {
        paint.Style = style;
        paint.StrokeWidth = width;
        paint.Color = color;
        canvas.DrawPath(path, paint);
    }
}

using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Draws the shapes of the user interface, with dark borders and bright edges. Edges are aligned to whole pixels, so that they are sharp.
public sealed class SurfacePainter(SKCanvas canvas) : IDisposable
{
    readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
    readonly float pixels = canvas.TotalMatrix.ScaleX;

    public SKCanvas Canvas => canvas;

    public void Fill(RoundedRect box, Gradient colors)
    {
        using var shader = colors.ToShader(box.Rect);
        Fill(box, shader);
    }

    public void Fill(RoundedRect box, SKShader shader)
    {
        using var outline = Snap(box).ToOutline();
        paint.Shader = shader;
        canvas.DrawRoundRect(outline, paint);
        paint.Shader = null;
    }

    /// Fills the whole canvas.
    public void Cover(SKShader shader)
    {
        paint.Shader = shader;
        canvas.DrawPaint(paint);
        paint.Shader = null;
    }

    /// Draws a box with a border inside its bounds. Returns the area within the border.
    public RoundedRect Frame(RoundedRect box, Gradient colors, float border = 6)
    {
        var interior = Snap(box).Inset(WholePixels(border));
        Fill(box, RgbColor.Ink);
        Fill(interior, colors);
        return interior;
    }

    /// Draws the part of the box that isn't covered by a moved and smaller copy of it. Used for bright upper and dark lower edges. `down` is negative to move
    /// the copy up.
    public void Edge(RoundedRect box, float down, SKColor color, float shrink = 0)
    {
        var (rect, hole) = (box.Rect, box.Inset(shrink));
        var top = rect.Top + Math.Max(0, shrink + down);
        var bottom = rect.Bottom - Math.Max(0, shrink - down);
        using var outside = box.ToOutline();
        using var inside = (hole with { Rect = new(hole.Rect.Left, top, hole.Rect.Right, bottom) }).ToOutline();
        paint.Color = color;
        canvas.DrawRoundRectDifference(outside, inside, paint);
        paint.Color = SKColors.White;
    }

    public void Fill(SKPath path, Gradient colors)
    {
        using var shader = colors.ToShader(path.Bounds);
        paint.Shader = shader;
        canvas.DrawPath(path, paint);
        paint.Shader = null;
    }

    /// Creates a path from path data with inserted numbers. They are formatted independently of the language.
    public static SKPath Path(FormattableString data) => SKPath.ParseSvgPathData(FormattableString.Invariant(data));

    public static SKPath Oval(SKRect place)
    {
        using var builder = new SKPathBuilder();
        builder.AddOval(place, SKPathDirection.Clockwise);
        return builder.Detach();
    }

    public void Line(SKPath path, float width, SKColor color, params float[] dashes)
    {
        using var effect = dashes.Length == 0 ? null : SKPathEffect.CreateDash(dashes, 0);
        using var line = paint.Clone();
        line.Style = SKPaintStyle.Stroke;
        line.StrokeWidth = width;
        line.Color = color;
        line.PathEffect = effect;
        canvas.DrawPath(path, line);
    }

    /// Draws an icon whose centre is at (x, y).
    public void Icon(string name, float x, float y, float size) => Icon(DrawingLibrary.Icon(name), x, y, size);

    public void Icon(VectorDrawing icon, float x, float y, float size)
    {
        const float drawnSize = 66, outerInk = 3.2f, innerInk = 1.7f;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / drawnSize);
        icon.Draw(canvas, outerInk, innerInk);
        canvas.Restore();
    }

    public void Dispose() => paint.Dispose();

    RoundedRect Snap(RoundedRect box)
    {
        var rect = box.Rect;
        return box with { Rect = new(Snap(rect.Left), Snap(rect.Top), Snap(rect.Right), Snap(rect.Bottom)) };
    }

    float Snap(float at) => MathF.Round(at * pixels) / pixels;
    float WholePixels(float width) => MathF.Max(1, MathF.Floor(width * pixels)) / pixels;
}

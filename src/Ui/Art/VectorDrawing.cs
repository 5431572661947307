using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Game.Art;

/// A vector drawing. All outlines are drawn before the colours, so that overlapping shapes have a common outline.
public sealed class VectorDrawing(IReadOnlyList<Mark> marks)
{
    /// The bounds of the drawing. Boxed, so that several threads can set them safely.
    StrongBox<SKRect>? bounds;

    /// Combines several drawings. The first one is at the back.
    public VectorDrawing(IEnumerable<VectorDrawing> parts) : this([.. parts.SelectMany(part => part.Marks)]) { }

    public IReadOnlyList<Mark> Marks => marks;
    public SKRect Bounds => (bounds ??= new(marks.Count == 0 ? SKRect.Empty : marks.Select(mark => mark.Bounds).Aggregate(SKRect.Union))).Value;

    /// Returns the drawing with other colours. The function returns null for colours to keep.
    public VectorDrawing Recolored(Func<string, RgbColor?> choices) => new([.. marks.Select(mark => mark with { Dye = mark.Dye.Choose(choices) })]);

    /// Returns the transformed drawing. Light and shadow are transformed, too.
    public VectorDrawing Place(SKMatrix place) => new([.. marks.Select(mark => mark with { Place = place.PreConcat(mark.Place) })]);

    /// Makes everything below y = 0 longer, for example a robe for longer legs.
    public VectorDrawing Lengthen(double by) => new([.. marks.Select(mark => mark with { Outline = mark.Outline.Lengthen(by) })]);

    public void Draw(SKCanvas canvas, float outerInk, float innerInk)
    {
        DrawInk(canvas, outerInk);
        DrawColours(canvas, innerInk);
    }

    /// Draws the outline around the whole drawing. Must be called before the colours are drawn over it.
    public void DrawInk(SKCanvas canvas, float width)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            StrokeJoin = SKStrokeJoin.Round,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = width * 2,
            Color = RgbColor.Ink,
        };
        foreach (var mark in marks)
        {
            if (mark.Kind != DrawingMarkKind.Part) continue;
            canvas.Save();
            canvas.Concat(mark.Place);
            if (!canvas.QuickReject(SKRect.Inflate(mark.Outline.Bounds, width, width)))
            {
                using var path = mark.Outline.Path();
                canvas.DrawPath(path, paint);
            }
            canvas.Restore();
        }
    }

    public void DrawColours(SKCanvas canvas, float outlineWidth)
    {
        using var painter = new VectorDrawingPainter(canvas, outlineWidth);
        foreach (var mark in marks) painter.Draw(mark);
    }
}

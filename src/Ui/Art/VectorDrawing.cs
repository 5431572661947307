using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Game.Art;

/// A finished drawing. Ink first, then colours: so the things that overlap share one outline.
public sealed class VectorDrawing(IReadOnlyList<Mark> marks)
{
    /// In a box, since several threads ask for it.
    StrongBox<SKRect>? bounds;

    /// Several drawings as one, the first behind the others.
    public VectorDrawing(IEnumerable<VectorDrawing> parts) : this([.. parts.SelectMany(part => part.Marks)]) { }

    public IReadOnlyList<Mark> Marks => marks;
    public SKRect Bounds => (bounds ??= new(marks.Count == 0 ? SKRect.Empty : marks.Select(mark => mark.Bounds).Aggregate(SKRect.Union))).Value;

    /// The same drawing in the colours that its owner chooses.
    public VectorDrawing Recolored(Func<string, Tone?> choices) => new([.. marks.Select(mark => mark with { Dye = mark.Dye.Choose(choices) })]);

    /// Light and shadow are turned and stretched with the drawing.
    public VectorDrawing Place(SKMatrix place) => new([.. marks.Select(mark => mark with { Place = place.PreConcat(mark.Place) })]);

    /// Longer by so much below y = 0, as a robe for longer legs.
    public VectorDrawing Lengthen(double by) => new([.. marks.Select(mark => mark with { Outline = mark.Outline.Lengthen(by) })]);

    public void Draw(SKCanvas canvas, float outerInk, float innerInk)
    {
        DrawInk(canvas, outerInk);
        DrawColours(canvas, innerInk);
    }

    /// The fat common outline behind the whole thing.
    public void DrawInk(SKCanvas canvas, float width)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            StrokeJoin = SKStrokeJoin.Round,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = width * 2,
            Color = Tone.Ink,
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

    public void DrawColours(SKCanvas canvas, float ink)
    {
        using var sketchPainter = new SketchPainter(canvas, ink);
        foreach (var mark in marks) sketchPainter.Draw(mark);
    }
}

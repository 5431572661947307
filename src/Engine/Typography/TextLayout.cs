/*
 * Turns measured lines into positioned runs and icons once, in the constructor, so that drawing
 * and link lookup only walk finished runs. Runs are kept in unscaled units: the room is divided by
 * the scale up front, and Draw scales the canvas to match. Icons are left to the caller.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Typography;

/// The lines of a text at their positions in a rectangle: shaped once, drawn often.
sealed class TextLayout
{
    const float IconSize = 1.13f;
    readonly List<TextRun> runs = [];
    readonly float scale;

    /// Lays out the lines. `scale` shrinks the text, for texts that don't fit.
    public TextLayout(IReadOnlyList<TextLine> lines, TextStyle style, Vector2 size, float scale, Align horizontal, Align vertical)
    {
        this.scale = scale;
        var room = size / scale;
        var top = Start(room.Y - lines.Count * style.LineHeight, vertical);
        var parts = lines.SelectMany(line => line.Parts);
        var isMixed = parts.Any(part => part.Text.Any(WritingDirection.IsRightToLeft));
        // Decided once from the whole text, so that all lines are ordered from the same side.
        var startsRight = isMixed && WritingDirection.StartsRight(parts.SelectMany(part => part.Text));
        foreach (var line in lines)
        {
            var ordered = isMixed ? WritingDirection.Order(line.Parts, startsRight) : line.Parts;
            Add(ordered, Start(room.X - line.Width, horizontal), top, style);
            top += style.LineHeight;
        }
    }

    public List<TextIcon> Icons { get; } = [];

    /// Draws the text without its icons.
    public void Draw(SKCanvas canvas, OutlinedTextPainter textPainter)
    {
        canvas.Save();
        canvas.Scale(scale);
        foreach (var run in runs) run.DrawOutline(canvas, textPainter);         // all outlines first, so that none covers a neighbouring letter
        foreach (var run in runs) run.Draw(canvas, textPainter);
        canvas.Restore();
    }

    /// <summary>
    /// Undoes the scale first: at scale .5, a point at 50 is looked up at 100. Null if no run is
    /// hit or the run has no link.
    /// </summary>
    public string? LinkAt(Vector2 point) => runs.Find(run => run.Contains(point.X / scale, point.Y / scale))?.Link;

    void Add(IReadOnlyList<MeasuredTextSpan> line, float x, float top, TextStyle style)
    {
        foreach (var part in line)
        {
            // The first part's font sets the baseline for the whole line, so that parts in
            // different fonts stand level.
            var baseline = top + style.LineHeight / 2 + line[0].Font.Middle * style.Size;
            var place = SKRect.Create(x, top, part.Width, style.LineHeight);
            runs.Add(new(part, place, baseline));
            if (part.Piece.Icon is not null) AddIcon(part.Piece, place);
            x += part.Width;
        }
    }

    void AddIcon(StyledTextSpan piece, SKRect place)
    {
        if (piece.Style.Names?.Icon(piece.Icon!, piece.Tint) is not { } picture) return;
        var size = IconSize * piece.Style.Size;
        // The corner is already scaled, while the size is passed unscaled along with the scale.
        Icons.Add(new(picture, scale * new Vector2(place.MidX - size / 2, place.MidY - size / 2), size, scale));
    }

    /// <summary>
    /// If the content exceeds the room, spare is negative: Middle overflows equally on both sides,
    /// the last case only at the start.
    /// </summary>
    static float Start(float spare, Align align) => align switch
    {
        Align.Start => 0,
        Align.Middle => spare / 2,
        _ => spare,
    };
}

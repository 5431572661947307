using SkiaSharp;

namespace Game.Art;

/// Draws other eyes and mouths over those of a face, in the colour of the skin around them. The results are empty if the drawing has none.
static class FacialExpressions
{
    const float LashWidth = 2.2f, MouthWidth = 6.4f, MouthHeight = 6.8f;
    static readonly VectorDrawing nothing = new(Array.Empty<Mark>());
    static readonly RgbColor socket = 0x24123A, lips = 0x7A2B3A, throat = 0x6A1F33;

    /// Closed lids over all eyes. An eye is a flat shape in the colour of the socket with a flat iris or eyeball on it.
    public static VectorDrawing CloseEyes(VectorDrawing drawing)
    {
        var (marks, lids) = (drawing.Marks, new List<Mark>());
        for (var i = 1; i < marks.Count; i++)
        {
            var (eye, ball) = (marks[i - 1], marks[i]);
            if (eye.Kind != DrawingMarkKind.Flat || eye.Dye.Tone != socket || ball.Kind != DrawingMarkKind.Flat || !eye.Bounds.Contains(ball.Bounds)) continue;
            if (SkinAround(eye, marks.Take(i)) is not { } skin) continue;
            var bounds = eye.Outline.Bounds;
            var (rim, low) = (bounds.MidY + .1 * bounds.Height, bounds.Bottom - .15 * bounds.Height);
            lids.Add(eye with { Dye = skin });
            lids.Add(new(DrawingMarkKind.Line, VectorPath.Curve(FormattableString.Invariant($"{bounds.Left},{rim} {bounds.MidX},{low} {bounds.Right},{rim}")),
                RgbColor.Ink)
            { Width = LashWidth, Place = eye.Place });
        }
        return new(lids);
    }

    /// A mouth that cries out, in place of lips or a grin. A beard that covers the mouth also hides the cry.
    public static VectorDrawing CryOut(VectorDrawing drawing)
    {
        var marks = drawing.Marks;
        var index = marks.Index().FirstOrDefault(mark => mark.Item.Dye.Tone == lips || mark.Item.Dye.Tone == throat, (-1, null!)).Index;
        if (index < 0 || SkinAround(marks[index], marks.Take(index)) is not { } skin) return nothing;
        var bounds = marks[index].Bounds;
        if (marks.Skip(index + 1).Any(mark => mark.Kind == DrawingMarkKind.Part && Covers(mark, bounds.MidX, bounds.MidY))) return nothing;
        var patch = SKRect.Inflate(bounds, 1, 1);
        Mark[] cry =
        [
            new(DrawingMarkKind.Flat, VectorPath.Box(patch.Left, patch.Top, patch.Width, patch.Height, patch.Height / 2), skin),
            new(DrawingMarkKind.Flat,
                VectorPath.Box(bounds.MidX - MouthWidth / 2, bounds.MidY - MouthHeight / 2, MouthWidth, MouthHeight, MouthWidth / 2), throat),
        ];
        return new(cry);
    }

    static bool Covers(Mark mark, float x, float y)
    {
        using var outline = mark.Outline.Path();
        return outline.Contains(x, y);
    }

    static RecolorableTone? SkinAround(Mark feature, IEnumerable<Mark> behind)
        => behind.LastOrDefault(mark => mark.Kind == DrawingMarkKind.Part && mark.Bounds.Contains(feature.Bounds))?.Dye;
}

namespace Game.Art;

/// Draws closed eyes over the open ones of a drawing. An eye is a flat shape in the colour of the socket with a flat iris or eyeball on it.
static class Eyelids
{
    const double LashWidth = 2.2;
    static readonly RgbColor socket = 0x24123A;

    /// The closed lids for all eyes of a drawing, in the colour of the face around them. Empty if it has none.
    public static VectorDrawing Of(VectorDrawing drawing)
    {
        var (marks, lids) = (drawing.Marks, new List<Mark>());
        for (var i = 1; i < marks.Count; i++)
        {
            var (eye, ball) = (marks[i - 1], marks[i]);
            if (eye.Kind != DrawingMarkKind.Flat || eye.Dye.Tone != socket || ball.Kind != DrawingMarkKind.Flat || !eye.Bounds.Contains(ball.Bounds)) continue;
            if (marks.Take(i).LastOrDefault(mark => mark.Kind == DrawingMarkKind.Part && mark.Bounds.Contains(eye.Bounds)) is not { } face) continue;
            var bounds = eye.Outline.Bounds;
            var (rim, low) = (bounds.MidY + .1 * bounds.Height, bounds.Bottom - .15 * bounds.Height);
            lids.Add(eye with { Dye = face.Dye });
            lids.Add(new(DrawingMarkKind.Line, VectorPath.Curve(FormattableString.Invariant($"{bounds.Left},{rim} {bounds.MidX},{low} {bounds.Right},{rim}")),
                RgbColor.Ink)
            { Width = (float)LashWidth, Place = eye.Place });
        }
        return new(lids);
    }
}

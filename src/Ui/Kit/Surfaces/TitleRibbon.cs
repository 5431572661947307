/*
 * Draws both ribbon ends first and then the curved band over their inner parts, with a light line
 * and a dashed seam that follow its curve. Band and Arc use the same Bend, which keeps all these
 * curves parallel.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A curved ribbon for titles.
sealed record TitleRibbon(RgbColor Tone) : WidgetSprite
{
    const float Bend = 16, End = 91;
    static readonly RgbColor seam = 0xFFD98A;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        // The ends reach down to 1.26 times the band's height plus Bend, so this makes them finish
        // at the lower edge. A size of 142 gives 100, and 126 + 16 is 142 again.
        var height = (size.Height - Bend) / 1.26f;
        DrawEnd(painter, End + 4, 1, height);
        DrawEnd(painter, size.Width - End - 4, -1, height);
        using var band = Band(End, size.Width - End, height);
        painter.Fill(band, new([Tone.Light(.26), Tone, Tone.Dark(.12)], [0, .6f, 1]));
        painter.Line(band, 6, RgbColor.Ink);
        using var light = Arc(End + 8, size.Width - End - 8, Bend + 9);
        painter.Line(light, 5, SKColors.White.WithAlpha(115));
        using var stitches = Arc(End + 10, size.Width - End - 10, height + Bend - 15);
        painter.Line(stitches, 4, seam, 16, 11);
    }

    static SKPath Band(float left, float right, float height)
    {
        var middle = (left + right) / 2;
        using var band = new SKPathBuilder();
        band.MoveTo(left, Bend);
        // A quadratic curve only goes halfway to its control point: from 16 towards -16, it
        // reaches 0 in the middle.
        band.QuadTo(middle, -Bend, right, Bend);
        band.LineTo(right, height + Bend);
        band.QuadTo(middle, height - Bend, left, height + Bend);
        band.Close();
        return band.Detach();
    }

    static SKPath Arc(float left, float right, float y)
    {
        using var arc = new SKPathBuilder();
        arc.MoveTo(left, y);
        // The control point is twice Bend higher, so the middle rises by Bend, just as in the
        // band.
        arc.QuadTo((left + right) / 2, y - 2 * Bend, right, y);
        return arc.Detach();
    }

    /// Draws an end of the ribbon. `side` is 1 for the left end and -1 for the right one.
    void DrawEnd(SurfacePainter painter, float x, int side, float height)
    {
        // Counts across from x towards the ribbon's middle, so negative values point outwards on
        // both sides. On the left, -92 from 95 is 3, which leaves just enough room for half the
        // outline.
        SKPoint At(float across, float down) => new(x + side * across, height * down + Bend);
        DrawPiece(painter, Tone.Dark(.14), At(0, .3f), At(-92, .34f), At(-62, .82f), At(-92, 1.26f), At(30, 1.2f));
        // A darker triangle below the band's corner, which looks like the fold between band and
        // end.
        DrawPiece(painter, Tone.Dark(.34), At(0, 1), At(34, 1.2f), At(34, .95f));
    }

    static void DrawPiece(SurfacePainter painter, RgbColor color, params SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        using var piece = builder.Detach();
        painter.Fill(piece, color);
        painter.Line(piece, 6, RgbColor.Ink);
    }
}

/*
 * Paints an outlined drop in a darker tone and a lighter, shorter face over it, so the darker tone
 * remains visible at the tip.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A bubble with a tip that points at a place on the map.
sealed record MapPinBubble(RgbColor Tone) : WidgetSprite
{
    const float DrawnWidth = 118;
    const string Drop = "M59 5C90 5 113 27 113 57C113 84 96 101 76 107L59 137L42 107C22 101 5 84 5 57C5 27 28 5 59 5Z";
    const string Face = "M59 5C90 5 113 27 113 55C113 80 92 98 59 98C26 98 5 80 5 55C5 27 28 5 59 5Z";

    protected override float Reach => 6;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var drop = SKPath.ParseSvgPathData(Drop);
        using var face = SKPath.ParseSvgPathData(Face);
        // Only the width determines the scale. At a width of 59, the tip is at 137 / 2 = 68.5,
        // whatever the height.
        painter.Canvas.Scale(size.Width / DrawnWidth);
        // The fill covers the inner half of this line.
        painter.Line(drop, 10, RgbColor.Ink);
        painter.Fill(drop, Tone.Dark(.14));
        painter.Fill(face, Tone);
    }
}

/*
 * Draws a beam as a trapezium: at a width of 200 its top edge runs from 60 to 140, its bottom edge
 * from 0 to 200.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.PartySelection;

/// A spotlight on a place in the party.
sealed record SpotlightPicture : WidgetSprite
{
    static readonly RgbColor light = 0xFFF3C0;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var ray = SurfacePainter.Path($"M{size.Width * .3f} 0H{size.Width * .7f}L{size.Width} {size.Height}H0Z");
        painter.Fill(ray, new([light.Alpha(0), light.Alpha(.275), light.Alpha(0)], [0, .35f, 1]));
    }
}

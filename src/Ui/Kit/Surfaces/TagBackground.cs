/*
 * Draws a plate with a border of 5 and, inside that border, a translucent white upper edge.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

sealed record TagBackground(RgbColor Tone) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var plate = painter.Frame(new(size, 18), Tone, border: 5);
        painter.Edge(plate, 4, SKColors.White.WithAlpha(89));
    }
}

/*
 * Fills a frame with a gradient that passes its middle colour at 34%, then draws a lighter edge on
 * its interior.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// The background of the panel below the board.
sealed record BattlePanelBackground : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var panel = painter.Frame(new(size, 60), new([(RgbColor)0x6A54A0, (RgbColor)0x3D2B63, (RgbColor)0x2C1D48], [0, .34f, 1]));
        painter.Edge(panel, 7, (RgbColor)0xA78FE0);
    }
}

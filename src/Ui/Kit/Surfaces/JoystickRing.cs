/*
 * Fills a translucent dark area with fully rounded ends, a disc if it is square.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

sealed record JoystickRing : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Fill(new RoundedRect(size, size.Height / 2), RgbColor.Ink.Alpha(.36));
}

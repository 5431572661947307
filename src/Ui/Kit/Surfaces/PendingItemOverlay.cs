using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The dark background of a loading animation that covers only a part of the screen.
sealed record PendingItemOverlay : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Fill(new RoundedRect(size, 24), RgbColor.Ink.Alpha(.5));
}

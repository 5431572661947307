using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Darkens an item that is still being delivered.
sealed record PendingItemOverlay : WidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Fill(new RoundedRect(size, 24), RgbColor.Ink.Alpha(.5));
}

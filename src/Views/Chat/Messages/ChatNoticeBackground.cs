/*
 * Fills the widget's area with a rounded rectangle in a dark violet, whose alpha of 215 out of 255
 * lets some of the background through.
 */
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Chat.Messages;

/// The background of system messages.
sealed record ChatNoticeBackground : WidgetSprite
{
    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Fill(new RoundedRect(size, 34), new SKColor(0x18, 0x0C, 0x2C, 215));
}

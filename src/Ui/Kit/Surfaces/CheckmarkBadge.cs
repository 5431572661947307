/*
 * Draws a framed disc with a translucent white edge and puts the icon on top. It is circular if
 * width and height are equal.
 */
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A check mark for selected objects.
sealed record CheckmarkBadge : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var disc = painter.Frame(new(size, size.Height / 2), Gradient.Down(0xA6E85A, 0x4FB53A));
        painter.Edge(disc, 5, SKColors.White.WithAlpha(128));
        painter.Icon("check", size.Width / 2, size.Height / 2, size.Width * .69f);
    }
}

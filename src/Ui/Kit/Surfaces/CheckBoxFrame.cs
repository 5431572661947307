/*
 * Draws a light framed box, rounded by 31% of its height, with a faint dark edge.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

sealed record CheckBoxFrame : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var field = painter.Frame(new(size, size.Height * .31f), Gradient.Down(RgbColor.White, 0xF1E2C4));
        painter.Edge(field, 5, SKColors.Black.WithAlpha(26));
    }
}

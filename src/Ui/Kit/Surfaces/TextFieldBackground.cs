/*
 * Draws an ivory field with a border and a darker upper edge, so that it looks sunken; its corner
 * radius is at most 46.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

sealed record TextFieldBackground : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var field = painter.Frame(new(size, Math.Min(size.Height * .4f, 46)), Palette.Ivory);
        painter.Edge(field, 8, (RgbColor)0xE3D2B4);
    }
}

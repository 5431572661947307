/*
 * Draws a framed tile that shows its state by brighter colours and a stronger white edge when
 * IsChosen is set.
 */
using SkiaSharp;

namespace Game.Kit.Surfaces;

sealed record FilterButtonBackground(bool IsChosen) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var tile = painter.Frame(new(size, 30), IsChosen ? Gradient.Down(0xFFE9A0, 0xFFB52E) : Gradient.Down(0x6A54A0, 0x46346E));
        painter.Edge(tile, 5, SKColors.White.WithAlpha((byte)(IsChosen ? 153 : 51)));
    }
}

/*
 * Draws a framed plate with rounded corners and a vertical gradient, and adds a translucent white
 * edge.
 */
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The background of a speaker's name.
sealed record NamePlateBackground : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var shield = painter.Frame(new(size, 34), Gradient.Down(0xA98BE0, 0x6B45B8));
        painter.Edge(shield, 5, SKColors.White.WithAlpha(102));
    }
}

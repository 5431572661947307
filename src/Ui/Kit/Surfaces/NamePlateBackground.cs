using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The background of a speaker's name.
sealed record NamePlateBackground : WidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var shield = pen.Frame(new(size, 34), Gradient.Down(0xA98BE0, 0x6B45B8));
        pen.Edge(shield, 5, SKColors.White.WithAlpha(102));
    }
}

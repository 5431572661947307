using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

sealed record TagBackground(RgbColor Tone) : WidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var plate = pen.Frame(new(size, 18), Tone, border: 5);
        pen.Edge(plate, 4, SKColors.White.WithAlpha(89));
    }
}

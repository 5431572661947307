using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

sealed record CheckBoxFrame : WidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var field = pen.Frame(new(size, size.Height * .31f), Gradient.Down(RgbColor.White, 0xF1E2C4));
        pen.Edge(field, 5, SKColors.Black.WithAlpha(26));
    }
}

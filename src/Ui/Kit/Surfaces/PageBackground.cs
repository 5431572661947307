/*
 * Covers the page with a radial gradient of three colours around a point at 12% of the height.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The purple background of a page, brightest near the top.
sealed record PageBackground : WidgetSprite
{
    public override bool IsOpaque => true;
    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var light = new SKPoint(size.Width / 2, size.Height * .12f);
        // The distance to a lower corner, the farthest point, so the darkest colour is reached
        // just there. For 600 x 1000, it is about 930.
        var reach = SKPoint.Distance(light, new(size.Width, size.Height));
        SKColor[] colors = [(RgbColor)0x7A62B8, Palette.Plum, (RgbColor)0x2C1E47];
        using var background = SKShader.CreateRadialGradient(light, reach, colors, [0, .46f, 1], SKShaderTileMode.Clamp);
        painter.Cover(background);
    }
}

using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Rays of light that fade towards the outside, to be rotated behind valuable objects.
sealed record LightRays(RgbColor Tone) : WidgetSprite
{
    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var middle = new SKPoint(size.Width / 2, size.Height / 2);
        using var rays = Sunburst.RaysFrom(middle, middle.X);
        using var fading = SKShader.CreateRadialGradient(middle, middle.X, [Tone, Tone.Alpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = fading };
        painter.Canvas.DrawPath(rays, paint);
    }
}

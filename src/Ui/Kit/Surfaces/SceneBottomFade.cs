using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Darkens the lower part of a scene, so that text in front of it is readable.
sealed record SceneBottomFade : WidgetSprite
{
    static readonly RgbColor dark = 0x1A1238;

    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var shade = SKShader.CreateLinearGradient(default, new(0, size.Height),
            [dark.Alpha(0), dark.Alpha(.96), dark], [0, .26f, .5f], SKShaderTileMode.Clamp);
        painter.Cover(shade);
    }
}

/*
 * Multiplies a vertical gradient, which gives the colour, by a horizontal one, which softens the
 * sides.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Summons.Reveal;

/// A column of light that fades towards the top.
sealed record LightColumnPicture(RgbColor Tone) : WidgetSprite
{
    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var up = SKShader.CreateLinearGradient(default, new(0, size.Height),
            [Tone.Alpha(0), Tone.Alpha(.5), Tone.Light(.5).Alpha(.85), Tone.Alpha(0)], [0, .5f, .9f, 1], SKShaderTileMode.Clamp);
        using var across = SKShader.CreateLinearGradient(default, new(size.Width, 0),
            [SKColors.Transparent, SKColors.White.WithAlpha(150), SKColors.White, SKColors.White.WithAlpha(150), SKColors.Transparent],
            [0, .2f, .5f, .8f, 1], SKShaderTileMode.Clamp);
        // DstIn keeps the colours of `up` and scales them by the alpha of `across`, so the order
        // of the shaders matters. At a fifth of the width, 150 / 255 or about 59% remains.
        using var light = SKShader.CreateBlend(SKBlendMode.DstIn, up, across);
        painter.Cover(light);
    }
}

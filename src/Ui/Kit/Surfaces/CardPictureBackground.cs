/*
 * Fills a rounded area with a radial gradient, from a lightened Tone slightly above the centre to
 * the plain Tone at 60% of the width, and adds a translucent white edge.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The light background for the picture on a card.
sealed record CardPictureBackground(RgbColor Tone) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var well = new RoundedRect(size, 30);
        var light = new SKPoint(size.Width / 2, size.Height * .4f);
        using var background = SKShader.CreateRadialGradient(light, size.Width * .6f, [Tone.Light(.62), Tone], [0, 1], SKShaderTileMode.Clamp);
        painter.Fill(well, background);
        painter.Edge(well, 5, SKColors.White.WithAlpha(128));
    }
}

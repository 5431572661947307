/*
 * Paints a repeating fold pattern over the whole area, then a gold hem across it and dark lines
 * down both sides.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A red curtain with a gold hem, for the stage on which the game shows advertisements as puppet plays.
sealed record PuppetTheatreCurtain : WidgetSprite
{
    const float Fold = 74, BottomMargin = 26;
    static readonly RgbColor red = 0xC62F45, gold = 0xFFC53D;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        // The gradient begins and ends with the same dark red, so its repetition every 74 units
        // shows no jump.
        using var folds = SKShader.CreateLinearGradient(new(0, 0), new(Fold, 0),
            [red.Dark(.42), red, red.Light(.18), red, red.Dark(.42)], [0, .3f, .5f, .7f, 1], SKShaderTileMode.Repeat);
        painter.Fill(new RoundedRect(size, 0), folds);
        using var seam = SKShader.CreateLinearGradient(new(0, 0), new(Fold, 0), [gold.Dark(.35), gold, gold.Dark(.35)], SKShaderTileMode.Repeat);
        // The hem lies between 52 and 26 above the lower edge, so red cloth stays visible below
        // it.
        painter.Fill(new RoundedRect(new SKRect(0, size.Height - 2 * BottomMargin, size.Width, size.Height - BottomMargin), 0), seam);
        using var edges = SurfacePainter.Path($"M3 0L3 {size.Height}M{size.Width - 3} 0L{size.Width - 3} {size.Height}");
        painter.Line(edges, 6, RgbColor.Ink);
    }
}

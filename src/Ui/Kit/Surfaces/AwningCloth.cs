/*
 * Paints rounded strips in two alternating colours next to each other, then a dark beam along the
 * upper edge.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A striped awning, as above a market stall.
sealed record AwningCloth(int Strips) : WidgetSprite
{
    static readonly RgbColor[] colors = [0xE2474F, 0xFFF0D8];

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var width = size.Width / Strips;
        // Cuts the strips, which begin at -60, at y = 0, so that their rounded upper corners stay
        // hidden.
        painter.Canvas.ClipRect(new(-3, 0, size.Width + 3, size.Height + 3));
        for (var i = 0; i < Strips; i++)
        {
            // Neighbours overlap by 6: at a width of 100, strip 1 runs from 97 to 203.
            var strip = new RoundedRect(new SKRect(i * width - 3, -60, (i + 1) * width + 3, size.Height), width / 2);
            var rgbColor = colors[i % 2];
            painter.Edge(painter.Frame(strip, new Gradient([rgbColor.Dark(.3), rgbColor, rgbColor], [0, .55f, 1])), -10, rgbColor.Dark(.22));
        }
        using var beam = SurfacePainter.Path($"M0 3L{size.Width} 3");
        painter.Line(beam, 6, RgbColor.Ink);
    }
}

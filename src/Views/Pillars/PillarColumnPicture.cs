/*
 * Draws the column from back to front: shaft, grooves, then the two end blocks, which cover the
 * shaft's ends.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Pillars;

/// A stone column in the colour of a hero class.
sealed record PillarColumnPicture(RgbColor Tone) : WidgetSprite
{
    const float End = 60, Overhang = 14;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        painter.Frame(new(SKRect.Create(Overhang, End / 2, size.Width - 2 * Overhang, size.Height - End), 12), Gradient.Down(Tone.Dark(.1), Tone.Dark(.5)));
        // Grooves sit at the quarters of the shaft. At a width of 140 the shaft is 112 wide, so
        // the first is centred on 14 + 28 = 42.
        for (var groove = 1; groove < 4; groove++)
            painter.Fill(new RoundedRect(SKRect.Create(Overhang + (size.Width - 2 * Overhang) * groove / 4 - 4, End, 8, size.Height - 2 * End), 4),
                Tone.Dark(.55).Alpha(.35));
        painter.Frame(new(SKRect.Create(0, 0, size.Width, End), 18), Tone);
        painter.Frame(new(SKRect.Create(0, size.Height - End, size.Width, End), 18), Tone.Dark(.2));
    }
}

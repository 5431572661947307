/*
 * Paints a pill-shaped bar in ink and covers it with slanted stripes, clipped to its rounded ends.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Board.Overlay;

/// Lies over the part of a bar that can't be filled.
sealed record Hatching : Surface
{
    public static readonly Hatching One = new();
    const float Step = 13;

    protected override float Reach => 0;

    protected override void Draw(Pen pen, SKSize size)
    {
        var bar = new RoundBox(size, size.Height / 2);
        using var outline = bar.ToOutline();
        pen.Fill(bar, Tone.Ink);
        pen.Canvas.ClipRoundRect(outline, antialias: true);
        // Starting one height left of the bar lets the slanted stripes reach the upper left corner
        // too.
        for (var x = -size.Height; x < size.Width; x += Step) pen.Canvas.Line(Outline.Line(x, size.Height, x + size.Height, 0), 4, (Tone)0x6B5F88);
    }
}

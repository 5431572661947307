using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A gold ring, or the dark groove in which it runs down.
sealed record TimeRing(bool IsGroove) : Surface
{
    const float Breadth = 18;
    static readonly Tone gold = 0xFFC53D;

    protected override void Draw(Pen pen, SKSize size)
    {
        var disc = new RoundBox(size, size.Width / 2);
        if (IsGroove) pen.Frame(disc, Palette.Night);
        using var ring = Pen.Oval(disc.Inset(6 + Breadth / 2).Rect);
        pen.Line(ring, Breadth, IsGroove ? Palette.Plum : gold);
    }
}

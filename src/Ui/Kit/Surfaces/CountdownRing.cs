using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The gold ring of a countdown, or the dark groove behind it.
sealed record CountdownRing(bool IsGroove) : WidgetSprite
{
    const float Breadth = 18;
    static readonly RgbColor gold = 0xFFC53D;

    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var disc = new RoundedRect(size, size.Width / 2);
        if (IsGroove) pen.Frame(disc, Palette.Night);
        using var ring = SurfacePainter.Oval(disc.Inset(6 + Breadth / 2).Rect);
        pen.Line(ring, Breadth, IsGroove ? Palette.Plum : gold);
    }
}

using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The gold ring of a countdown, or the dark groove behind it.
sealed record CountdownRing(bool IsGroove) : WidgetSprite
{
    const float Thickness = 18;
    static readonly RgbColor gold = 0xFFC53D;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var disc = new RoundedRect(size, size.Width / 2);
        if (IsGroove) painter.Frame(disc, Palette.Night);
        using var ring = SurfacePainter.Oval(disc.Inset(6 + Thickness / 2).Rect);
        painter.Line(ring, Thickness, IsGroove ? Palette.Plum : gold);
    }
}

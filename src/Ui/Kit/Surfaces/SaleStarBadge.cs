/*
 * Builds a closed polygon from corners that alternate between two radii, then fills and outlines
 * it. Only the width sets its size, so it fits a square area.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A star-shaped badge for special offers. Red, or purple for bonus offers.
sealed record SaleStarBadge(bool IsBonus = false) : WidgetSprite
{
    const int Points = 14;

    protected override float Reach => 12;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. Enumerable.Range(0, 2 * Points).Select(i => Point(i, size.Width / 2))], true);
        using var star = builder.Detach();
        painter.Fill(star, IsBonus ? Palette.Purple : 0xFF4F5E);
        painter.Line(star, 7, RgbColor.Ink);
    }

    static SKPoint Point(int index, float radius)
    {
        var (sin, cos) = MathF.SinCos(index * MathF.PI / Points);
        // Even corners are tips and odd ones notches. With a radius of 50, corner 0 is at (50, 0)
        // and corner 14 at (50, 100).
        var reach = index % 2 == 0 ? radius : radius * .83f;
        return new(radius + reach * sin, radius - reach * cos);
    }
}

using Game.Art;
using Game.Characters;
using SkiaSharp;

namespace Game.Kit.Surfaces;

static class RarityGemPainterExtensions
{
    /// The distance to which the gems extend beyond the lower edge.
    public const float Reach = 10;

    /// Sets gems into the lower edge of a cell, from one for common to five for legendary, since not everybody can tell the colours of rarities apart.
    public static void Gems(this SurfacePainter surfacePainter, ObjectRarity? rarity, SKSize cell)
    {
        if (rarity is not { } one) return;
        var (count, radius) = (one.RarityIndex() + 1, Math.Clamp(cell.Width * .075f, 8, 13));
        var (step, y) = (radius * 2.1f, cell.Height - radius * .5f);
        for (var i = 0; i < count; i++)
        {
            var x = cell.Width / 2 + (i - (count - 1) / 2f) * step;
            using var gem = SurfacePainter.Path($"M{x} {y - radius}L{x + radius} {y}L{x} {y + radius}L{x - radius} {y}Z");
            using var facet = SurfacePainter.Path($"M{x} {y - radius}L{x + radius} {y}L{x - radius} {y}Z");
            surfacePainter.Line(gem, 5, RgbColor.Ink);
            surfacePainter.Fill(gem, Palette.Rarity(one).Light(.3));
            surfacePainter.Fill(facet, RgbColor.White);
        }
    }
}

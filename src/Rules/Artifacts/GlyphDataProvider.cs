/*
 * Answers questions about glyph bonuses and costs from the given config, but takes the icon from
 * the glyph type itself.
 */
namespace Game.Artifacts;

public sealed class GlyphDataProvider(GlyphsConfig values) : IGlyphDataProvider
{
    public GlyphsConfig Values => values;

    public GlyphRankValueRange GetValueRange(GlyphType type, int rank) => values.GetValueRange(type, rank);
    public GlyphRankCostData GetCost(int rank) => values.GetCost(rank);
    public string GetIcon(GlyphType type) => type.Icon;
}

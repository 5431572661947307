namespace Game.Artifacts;

public interface IGlyphDataProvider
{
    GlyphsConfig Values { get; }

    GlyphRankValueRange GetValueRange(GlyphType type, int rank);
    GlyphRankCostData GetCost(int rank);

    /// The name of the icon for a glyph, an item that improves an artifact's additional stats.
    string GetIcon(GlyphType type);
}

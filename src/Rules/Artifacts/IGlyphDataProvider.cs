namespace Game.Artifacts;

public interface IGlyphDataProvider
{
    GlyphsConfig Values { get; }

    GlyphRankValueRange GetValueRange(GlyphType type, int rank);
    GlyphRankCostData GetCost(int rank);

    /// The name of the glyph's icon.
    string GetIcon(GlyphType type);
}

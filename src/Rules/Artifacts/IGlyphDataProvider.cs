namespace Game.Artifacts;

public interface IGlyphDataProvider
{
    GlyphsConfig Values { get; }

    GlyphRankValueRange GetValueRange(GlyphType type, int rank);
    GlyphRankCostData GetCost(int rank);

    /// The name of its picture.
    string GetIcon(GlyphType type);
}

namespace Game.Artifacts;

/// The glyphs of the player, and what they do to sub-stats.
public interface IPlayerGlyphsManager
{
    int GetCount(GlyphType type, int rank);
    void AddGlyph(GlyphType type, int rank, int count);

    /// The caller saves.
    bool SubtractGlyph(GlyphType type, int rank, int count);

    bool CanEnchant(ArtifactInstanceData? artifact, ArtifactModifier substat, int glyphRank, out GlyphEnchantError error);

    /// Takes a glyph and its gold, whether the roll is better than what the sub-stat has or not. False where it can't be tried.
    bool TryEnchant(ArtifactInstanceData artifact, ArtifactModifier substat, int glyphRank,
        out GlyphEnchantResult result, out float oldValue, out float newValue);

    /// Glyphs that could still make it better.
    int GetApplicableGlyphCount(ArtifactInstanceData? artifact, ArtifactModifier substat);
    int GetApplicableGlyphCount(ArtifactInstanceData? artifact);
}

namespace Game.Artifacts;

/// The player's glyphs, which are items that improve the sub-stats of artifacts. Also applies them to artifacts.
public interface IPlayerGlyphsManager
{
    int GetCount(GlyphType type, int rank);
    void AddGlyph(GlyphType type, int rank, int count);

    /// Removes glyphs, items that improve the stats of artifacts, from the player's inventory. If he has too few, removes none and returns false. The caller
    /// must save the game.
    bool SubtractGlyph(GlyphType type, int rank, int count);

    bool CanEnchant(ArtifactInstanceData? artifact, ArtifactModifier substat, int glyphRank, out GlyphEnchantError error);

    /// Uses a glyph on a sub-stat. Takes glyph and gold even if the result isn't better. False if it can't be used.
    bool TryEnchant(ArtifactInstanceData artifact, ArtifactModifier substat, int glyphRank,
        out GlyphEnchantResult result, out float oldValue, out float newValue);

    /// The number of the player's glyphs, items that improve a sub-stat of an artifact, that could still improve this one.
    int GetApplicableGlyphCount(ArtifactInstanceData? artifact, ArtifactModifier substat);
    int GetApplicableGlyphCount(ArtifactInstanceData? artifact);
}

namespace Game.Artifacts;

/// Why a glyph can't be used.
public enum GlyphEnchantError { None, NoMatchingSubstat, RankExceedsArtifact, InsufficientGlyphs, InsufficientGold, FeatureLocked, NoImprovementPossible }

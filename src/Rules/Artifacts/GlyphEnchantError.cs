namespace Game.Artifacts;

/// Why a glyph, an item that improves a sub-stat of an artifact, can't be used.
public enum GlyphEnchantError { None, NoMatchingSubstat, RankExceedsArtifact, InsufficientGlyphs, InsufficientGold, FeatureLocked, NoImprovementPossible }

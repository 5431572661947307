/*
 * Reports one use of a glyph on a sub-stat, with its value before and after.
 */
namespace Game.Artifacts;

public readonly record struct GlyphEnchantSignal(
    int artifactSerialId, ArtifactModifier substat, GlyphType glyphType, int glyphRank, float oldValue, float newValue, GlyphEnchantResult result);

/*
 * The outcome of using a glyph, returned by TryEnchant and passed on in GlyphEnchantSignal.
 */
namespace Game.Artifacts;

public enum GlyphEnchantResult { Improved, NoChange, Max }

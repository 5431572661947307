/*
 * Lists the kinds of glyphs. The numbers from AddAttack to MultiplyDefense must equal those of the
 * same ArtifactModifier values, because TryFromArtifactModifier casts between the two.
 */
namespace Game.Artifacts;

public enum GlyphType
{
    /// <summary>
    /// Used in rewards only until they are given, when a real type is drawn instead.
    /// </summary>
    RandomGlyph = -1,
    AddAttack = 0,
    MultiplyAttack = 1,
    AddHealth = 2,
    MultiplyHealth = 3,
    AddDefense = 4,
    MultiplyDefense = 5,
    AddBlockDamage = 6,
    MultiplyBlockDamage = 7,
    AddCriticalDamage = 10,
    MultiplyCriticalDamage = 11,
}

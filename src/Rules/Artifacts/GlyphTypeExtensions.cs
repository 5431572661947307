/*
 * Connects glyph types with their icons, with the sub-stats they improve and with random
 * selection. Attack, health and defense modifiers are converted by a cast that relies on equal
 * numbers in both enums, while block and critical damage are mapped one by one and may be numbered
 * differently. A new glyph type needs an icon case and, unless the cast covers it, a mapping here.
 */
namespace Game.Artifacts;

public static class GlyphTypeExtensions
{
    /// <summary>
    /// Leaves out RandomGlyph, so that a random draw can't return the placeholder again.
    /// </summary>
    public static readonly IReadOnlyList<GlyphType> AllValidGlyphTypes = [.. Enum.GetValues<GlyphType>().Where(type => type != GlyphType.RandomGlyph)];

    extension(GlyphType type)
    {
        /// The name of the glyph's icon. Glyphs that increase a stat by a percentage have a golden one.
        public string Icon => type switch
        {
            GlyphType.AddAttack => "glyph-attack",
            GlyphType.MultiplyAttack => "glyph-attack-percent",
            GlyphType.AddHealth => "glyph-health",
            GlyphType.MultiplyHealth => "glyph-health-percent",
            GlyphType.AddDefense => "glyph-defense",
            GlyphType.MultiplyDefense => "glyph-defense-percent",
            GlyphType.AddBlockDamage => "glyph-block-damage",
            GlyphType.MultiplyBlockDamage => "glyph-block-damage-percent",
            GlyphType.AddCriticalDamage => "glyph-critical-damage",
            GlyphType.MultiplyCriticalDamage => "glyph-critical-damage-percent",
            _ => "glyph",
        };
    }

    /// Finds the glyph type for a sub-stat. False if no glyph can improve it.
    public static bool TryFromArtifactModifier(ArtifactModifier modifier, out GlyphType type)
    {
        (var isFound, type) = modifier switch
        {
            >= ArtifactModifier.AddAttack and <= ArtifactModifier.MultiplyDefense => (true, (GlyphType)modifier),
            ArtifactModifier.AddBlockDamage => (true, GlyphType.AddBlockDamage),
            ArtifactModifier.MultiplyBlockDamage => (true, GlyphType.MultiplyBlockDamage),
            ArtifactModifier.AddCriticalDamage => (true, GlyphType.AddCriticalDamage),
            ArtifactModifier.MultiplyCriticalDamage => (true, GlyphType.MultiplyCriticalDamage),
            _ => (false, default),
        };
        // If nothing was found, type is the default, 0, which is AddAttack. Callers must therefore
        // check the result before they use the type.
        return isFound;
    }

    public static GlyphType GetRandomGlyphType() => AllValidGlyphTypes.RandomElement();
}

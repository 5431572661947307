namespace Game.Artifacts;

public static class GlyphTypeExtensions
{
    public static readonly IReadOnlyList<GlyphType> AllValidGlyphTypes = [.. Enum.GetValues<GlyphType>().Where(type => type != GlyphType.RandomGlyph)];

    extension(GlyphType type)
    {
        /// The name of its picture: each stat has its sign, and a golden one for per cent.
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

    /// False for sub-stats that no glyph raises.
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
        return isFound;
    }

    public static GlyphType GetRandomGlyphType() => AllValidGlyphTypes.RandomElement();
}

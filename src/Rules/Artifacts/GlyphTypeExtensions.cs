using Infrastructure.Collections;

namespace Game.Artifacts;

public static class GlyphTypeExtensions
{
    public static readonly IReadOnlyList<GlyphType> AllValidGlyphTypes = [.. Enum.GetValues<GlyphType>().Where(type => type != GlyphType.RandomGlyph)];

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

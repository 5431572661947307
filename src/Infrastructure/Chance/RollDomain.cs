namespace Infrastructure.Chance;

/// The kinds of roll that come out the same when they are tried again.
public enum RollDomain
{
    AbilityUpgrade = 1,
    ArtifactSubModifier = 2,
    GlyphEnchant = 3,
}

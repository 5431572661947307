namespace Infrastructure.Chance;

/// Random rolls that give the same result when they are repeated.
public enum RollDomain
{
    AbilityUpgrade = 1,
    ArtifactSubModifier = 2,
    GlyphEnchant = 3,
}

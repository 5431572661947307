namespace Infrastructure.Chance;

/// Random results that can't be changed by restarting the game, since their seed is calculated from the account and the object.
public enum RollDomain
{
    AbilityUpgrade = 1,
    ArtifactSubModifier = 2,
    GlyphEnchant = 3,
}

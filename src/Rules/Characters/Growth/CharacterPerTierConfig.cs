namespace Game.Characters.Growth;

/// The configuration of one level, rank or ascension of characters. An ascension improves one of a character's stars.
public abstract class CharacterPerTierConfig
{
    /// The stat bonuses that a character gets from this level, rank or ascension. An ascension is an upgrade that requires potions.
    public IReadOnlyList<CharacterModifier> statModifiers { get; init; } = [];
}

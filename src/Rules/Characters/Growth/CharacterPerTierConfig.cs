namespace Game.Characters.Growth;

/// The configuration of one level, rank or ascension of characters. An ascension improves one of a character's stars.
public abstract class CharacterPerTierConfig
{
    /// The stat bonuses of this level, rank or ascension.
    public IReadOnlyList<CharacterModifier> statModifiers { get; init; } = [];
}

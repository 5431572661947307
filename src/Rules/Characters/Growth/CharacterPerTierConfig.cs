namespace Game.Characters.Growth;

/// One step of a ladder on which characters grow: a level, a rank or an ascension.
public abstract class CharacterPerTierConfig
{
    /// What a character gains by standing on this step.
    public IReadOnlyList<CharacterModifier> statModifiers { get; init; } = [];
}

namespace Game.Characters;

/// A source of stat modifiers other than growth and battle effects, such as artifacts or auras.
public interface IStatSource
{
    StatFilter Filter { get; }

    /// Adds the source's modifiers to the factor and the addend. If one sets the stat to a fixed value, returns that value, otherwise null.
    float? GetModifierValue(ICharacter character, ModifierType type, StatFilter filter, ref float multiplier, ref int additive);
}

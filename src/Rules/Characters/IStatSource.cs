namespace Game.Characters;

/// Something besides growth and battle that changes the stats of a character: artifacts, the glory of its player, auras.
public interface IStatSource
{
    StatFilter Filter { get; }

    /// Adds to the factor and the addend. A modifier that sets the stat ends it: its value is the answer.
    float? GetModifierValue(ICharacter character, ModifierType type, StatFilter filter, ref float multiplier, ref int additive);
}

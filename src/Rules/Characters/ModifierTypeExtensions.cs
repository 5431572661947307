using static Game.Characters.ModifierType;

namespace Game.Characters;

/// Converts between modifier types and stats, which have the same numbers.
public static class ModifierTypeExtensions
{
    /// The stats that a dragon's aura can raise for its party.
    public static readonly IReadOnlyList<ModifierType> POSSIBLE_AURA_MODIFIERS =
        [ModifyMaxHealth, ModifyAttack, ModifyDefense, ModifyCriticalDamage, ModifyCriticalRate, ModifyBlockDamage, ModifyBlockRate];

    /// The stats that are raised by the tiers of the arena.
    public static readonly IReadOnlyList<ModifierType> RUZORI_AFFECTED_MODIFIERS = [ModifyAttack, ModifyDefense, ModifyMaxHealth];

    public static CharacterStatType? ToStatType(this ModifierType modifier) => Enum.IsDefined((CharacterStatType)modifier) ? (CharacterStatType)modifier : null;

    public static ModifierType ToModifierType(this CharacterStatType statType) =>
        Enum.IsDefined(statType) ? (ModifierType)statType : throw new ArgumentOutOfRangeException(nameof(statType), statType, null);
}

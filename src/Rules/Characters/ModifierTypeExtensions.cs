using static Game.Characters.ModifierType;

namespace Game.Characters;

/// Stats have the numbers of the modifiers that change them.
public static class ModifierTypeExtensions
{
    /// What a dragon may raise for its party.
    public static readonly IReadOnlyList<ModifierType> POSSIBLE_AURA_MODIFIERS =
        [ModifyMaxHealth, ModifyAttack, ModifyDefense, ModifyCriticalDamage, ModifyCriticalRate, ModifyBlockDamage, ModifyBlockRate];

    /// What the arena's tiers raise.
    public static readonly IReadOnlyList<ModifierType> RUZORI_AFFECTED_MODIFIERS = [ModifyAttack, ModifyDefense, ModifyMaxHealth];

    public static CharacterStatType? ToStatType(this ModifierType modifier) => Enum.IsDefined((CharacterStatType)modifier) ? (CharacterStatType)modifier : null;

    public static ModifierType ToModifierType(this CharacterStatType statType) =>
        Enum.IsDefined(statType) ? (ModifierType)statType : throw new ArgumentOutOfRangeException(nameof(statType), statType, null);
}

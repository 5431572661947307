/*
 * Offers each stat as a property that passes its CharacterStatType to GetStatValueByType, so
 * values are whole numbers and are asked for anew at each access.
 */
namespace Game.Characters;

/// A character's current stats, including all modifiers.
public static class CharacterStatValueExtensions
{
    extension(ICharacter character)
    {
        // The upper limit of health, not what the character has left.
        public int MaxHealth => character.GetStatValueByType(CharacterStatType.MaxHealth);
        public int Attack => character.GetStatValueByType(CharacterStatType.Attack);
        public int Defense => character.GetStatValueByType(CharacterStatType.Defense);
        public int Pierce => character.GetStatValueByType(CharacterStatType.Pierce);
        public int ShieldEfficiency => character.GetStatValueByType(CharacterStatType.ShieldEfficiency);
        // CanMove requires this to be above 0.
        public int CurrentMoveRange => character.GetStatValueByType(CharacterStatType.MovementRange);
        public int CurrentSkillRange => character.GetStatValueByType(CharacterStatType.SkillRange);
        // Not a percentage according to IsPercentage, and neither is CurrentCriticalDamage,
        // whereas both rates, Pierce and ShieldEfficiency are.
        public int CurrentBlockDamage => character.GetStatValueByType(CharacterStatType.BlockDamage);
        public int CurrentBlockRate => character.GetStatValueByType(CharacterStatType.BlockRate);
        public int CurrentCriticalDamage => character.GetStatValueByType(CharacterStatType.CriticalDamage);
        public int CurrentCriticalRate => character.GetStatValueByType(CharacterStatType.CriticalRate);
    }
}

using Game.Characters;

namespace Game.Battles.Conditions;

public enum ConditionCharacterClass { Any, Faith, Force, Wisdom, Valor }

public static class ConditionCharacterClassExtensions
{
    public static bool DoesCharacterFit(this ConditionCharacterClass characterClass, ICharacter? target) =>
        characterClass == ConditionCharacterClass.Any || target != null && (int)target.ClassId == (int)characterClass - 1;
}

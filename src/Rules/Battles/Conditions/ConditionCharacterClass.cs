/*
 * Tests whether a character has the class that a condition asks for. A null target only fits Any.
 */
using Game.Characters;
using Infrastructure.Enums;

namespace Game.Battles.Conditions;

public enum ConditionCharacterClass { Any, Faith, Force, Wisdom, Valor }

public static class ConditionCharacterClassExtensions
{
    /// <summary>
    /// Any shifts the values by one against ClassId: Faith is 1 here and matches ClassId 0, Valor
    /// is 4 and matches 3.
    /// </summary>
    public static bool DoesCharacterFit(this ConditionCharacterClass characterClass, ICharacter? target) => characterClass switch
    {
        ConditionCharacterClass.Any => true,
        >= ConditionCharacterClass.Faith and <= ConditionCharacterClass.Valor => target != null && (int)target.ClassId == (int)characterClass - 1,
        _ => SwitchCaseUtils.UnhandledEnumValue(characterClass, false),
    };
}

/*
 * Tests whether a character is of the kind that a condition asks for. A null target only fits Any.
 */
using Game.Characters;
using Infrastructure.Enums;

namespace Game.Battles.Conditions;

public enum ConditionCharacterType { Hero, Minion, Any }

public static class ConditionCharacterTypeExtensions
{
    /// <summary>
    /// Hero accepts each type up to CharacterTypeNPC, so the order of CharacterTypes matters.
    /// Comparing a null type gives false.
    /// </summary>
    public static bool DoesCharacterFit(this ConditionCharacterType type, ICharacter? target) => type switch
    {
        ConditionCharacterType.Hero => target?.Type <= CharacterTypes.CharacterTypeNPC,
        ConditionCharacterType.Minion => target?.Type == CharacterTypes.CharacterTypeMinion,
        ConditionCharacterType.Any => true,
        _ => SwitchCaseUtils.UnhandledEnumValue(type, false),
    };
}

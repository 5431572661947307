/*
 * Compares a number with a limit in the way a condition chooses, for example the steps moved
 * during an action. With value 3 and limit 2, only GreaterOrEqual holds.
 */
using Infrastructure.Enums;

namespace Game.Battles.Conditions;

public enum ConditionComparison { GreaterOrEqual, Exactly, LessThanOrEqual }

public static class ConditionComparisonExtensions
{
    public static bool Holds(this ConditionComparison comparison, int value, int limit) => comparison switch
    {
        ConditionComparison.GreaterOrEqual => value >= limit,
        ConditionComparison.Exactly => value == limit,
        ConditionComparison.LessThanOrEqual => value <= limit,
        _ => SwitchCaseUtils.UnhandledEnumValue(comparison, false),
    };
}

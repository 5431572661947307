/*
 * Builds translation keys from the enum member's name, so renaming Self would change the key
 * Abilities.RangeSelf and its description's key.
 */
using Infrastructure.Localization;

namespace Game.Characters.Abilities;

public static class CharacterAbilityRangeTypeExtensions
{
    public static string GetDisplayName(this CharacterAbilityRangeType rangeType) => $"Abilities.Range{rangeType}".Translate();
    public static string GetDescription(this CharacterAbilityRangeType rangeType) => $"Abilities.Range{rangeType}Description".Translate();
}

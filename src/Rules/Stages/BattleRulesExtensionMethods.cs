/*
 * Checks characters and preset support against the rules of a battle, where a list passes only if
 * each of its rules does.
 */
using Game.Characters;

namespace Game.Stages;

public static class BattleRulesExtensionMethods
{
    /// <summary>
    /// An empty list accepts any character, since All is true without elements.
    /// </summary>
    public static bool DoesCharacterSatisfy(this IReadOnlyList<BattleRule> rules, ICharacter character) => rules.All(rule => rule.IsCharacterValid(character));

    /// True if party presets can be used in battles with this type of rule.
    public static bool IsPresetCompatible(this BattleRuleType type) => type is BattleRuleType.Class or BattleRuleType.Faction or BattleRuleType.FactionGroup;

    /// <summary>
    /// Null and empty lists give false, although All alone would give true for an empty one.
    /// </summary>
    public static bool ContainsOnlyPresetCompatibleRules(this IReadOnlyList<BattleRule>? rules)
        => rules is [_, ..] && rules.All(rule => rule.Type.IsPresetCompatible());

    public static bool ContainsOnlyPresetCompatibleRules(this IReadOnlyList<PartyBattleRule>? partyRules) =>
        partyRules is [_, ..] && partyRules.All(partyRule => partyRule.Rules.ContainsOnlyPresetCompatibleRules());
}

using Game.Characters;

namespace Game.Stages;

public static class PartyBattleRuleExtensions
{
    /// True if the condition contains any rules. Without rules, it has no effect.
    public static bool IsValid(this PartyBattleRule? partyRule) => partyRule is { Rules: [_, ..] };

    public static bool IsPartyValid(this IReadOnlyList<PartyBattleRule>? partyRules, IReadOnlyList<ICharacter>? characters) =>
        partyRules?.All(rule => rule.IsPartyValid(characters)) ?? true;

    /// True if the party meets the condition. An empty party never does, not even for a condition of the type "at most".
    public static bool IsPartyValid(this PartyBattleRule? partyRule, IReadOnlyList<ICharacter>? characters)
    {
        if (characters is null or []) return false;
        if (partyRule is not { Rules: [_, ..] rules }) return true;
        var count = characters.Count(rules.DoesCharacterSatisfy);
        return partyRule.Type == PartyRuleType.AtLeast ? count >= partyRule.RequiredCount : count <= partyRule.RequiredCount;
    }
}

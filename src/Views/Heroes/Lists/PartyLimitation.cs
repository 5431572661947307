/*
 * Turns the rules of a battle into one line of text: Clauses yields a part for the individual
 * rules and one per party rule, Clause lists the names in it, and Text joins the parts.
 */
using Game.Stages;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Heroes.Lists;

static class PartyLimitation
{
    /// Who may take part, in a line; empty where everybody may.
    public static string Text(FullBattleRulesPack? pack) => string.Join("; ", Clauses(pack));

    static IEnumerable<string> Clauses(FullBattleRulesPack? pack)
    {
        // The pattern needs at least one rule, so a null pack or an empty list adds nothing.
        if (pack?.IndividualRules is [_, ..] forAll) yield return Clause("PreBattle.OnlyAllowedLimitation".Translate(), forAll);
        foreach (var rule in pack?.PartyRules ?? [])
        {
            // Types other than AtLeast are worded as an upper limit.
            var key = rule.Type == PartyRuleType.AtLeast ? "PreBattle.AtLeastLimitation" : "PreBattle.AtMostLimitation";
            yield return Clause(key.Translate(("requiredAmount", rule.RequiredCount)), rule.Rules ?? []);
        }
    }

    /// <summary>
    /// Gives "amount: name, name". Rules for which Name returns null are dropped by OfType.
    /// </summary>
    static string Clause(string amount, IEnumerable<BattleRule> rules) => $"{amount}: {string.Join(", ", rules.Select(Name).OfType<string>())}";

    static string? Name(BattleRule rule) => rule.Type switch
    {
        BattleRuleType.Class => rule.ClassId.Translate(),
        BattleRuleType.Faction => rule.Faction.Translate(),
        BattleRuleType.FactionGroup => rule.FactionGroup.Translate(),
        BattleRuleType.Role => rule.Role.Translate(),
        BattleRuleType.RoleCategory => rule.RoleCategory.Translate(),
        BattleRuleType.Rarity => rule.Rarity.Translate(),
        BattleRuleType.Rank => $"{"General.Rank".Translate()} {rule.Rank}",
        _ => null,
    };
}

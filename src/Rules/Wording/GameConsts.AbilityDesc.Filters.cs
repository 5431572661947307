/*
 * Builds the clauses that narrow down an action's targets. Each starts with a verb, so it fits
 * after "that" or after "only if this target", which is how TargetSelection attaches its
 * filterClause. The multipleTargets flag decides the number of the verb, and where needed of the
 * noun, through Is, Was and Has. No clause ends in punctuation, and no state is shared.
 */
using Game.Battles.Conditions;
using Game.Characters;
using Infrastructure.Enums;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Wording;

public static partial class GameConsts
{
    public static partial class AbilityDesc
    {
        /// What must be true of a target; it follows the target's phrase.
        public static class TargetSelectionFilter
        {
            /// <summary>
            /// Mind the order of the two flags: multipleTargets comes first here, but doesNotHave
            /// comes first in HasBuffOrDebuff and HasShields. Both are bool, so a swap compiles and
            /// only the text goes wrong.
            /// </summary>
            public static string HasStatus(string statusTag, bool multipleTargets, bool doesNotHave) => $"{Has(multipleTargets, doesNotHave)} {statusTag}";

            public static string HasBuffOrDebuff(StatusEffectType statusEffectType, bool doesNotHave, bool multipleTargets)
                => $"{Has(multipleTargets, doesNotHave)} {(doesNotHave ? "any" : "at least one")} {statusEffectType}";

            public static string HpIsLessThan(int hpPercentage, bool multipleTargets) => $"{Has(multipleTargets)} less than {hpPercentage}% HP";
            public static string TargetMovementAmount(ConditionComparison comparison, int amount, bool multipleTargets)
                => $"{Has(multipleTargets)} {comparison.Count(amount)} movement range";
            public static string HasShields(bool doesNotHave, bool multipleTargets) => Has(multipleTargets, doesNotHave) + (doesNotHave ? " any shields" : " shields");

            public static string ByFaction(CharacterFaction faction, bool multipleTargets) => $"{Is(multipleTargets)} from {faction.EnumToString()} faction";
            public static string ByClass(CharacterClasses @class, bool multipleTargets) => $"{Is(multipleTargets)} of the {@class.EnumToString()} class";
            /// <summary>
            /// The lowercased enum name gets "ing" glued on, so a new member reads well only if its
            /// name is a verb that takes that ending unchanged.
            /// </summary>
            public static string ByMovementType(CharacterMoveType movementType, bool multipleTargets)
                => $"{Is(multipleTargets)} {movementType.ToString().ToLowerInvariant()}ing";
            public static string ByRole(CharacterRole role, bool multipleTargets)
                => (multipleTargets ? "are {0}s" : "is a {0}").Replace("{0}", role.ToString().ToLowerInvariant());
            public static string ByRoleCategory(CharacterRoleCategory roleCategory, bool multipleTargets)
                => multipleTargets ? $"are {roleCategory} characters" : $"is a {roleCategory} character";

            /// "is a hero", "are heroes, bosses, or minions".
            public static string ByTypes(IReadOnlyList<CharacterTypes> types, bool multipleTargets)
            {
                // Only a lone type in the singular takes an article, "is a hero"; in a list, one
                // article could not serve all the words.
                var article = !multipleTargets && types.Count == 1 ? $"{types[0].PreDescriptionClause()} " : "";
                string[] words = [.. types.Select(type => type.DescriptionClause(multipleTargets))];
                // The comma before "or" is for three words and more; two words read "heroes or
                // bosses".
                var last = words.Length > 2 ? ", or " : " or ";
                // The length check also guards the slice, as words[..^1] throws on an empty array.
                // An empty list leaves just the verb and a space.
                return $"{Is(multipleTargets)} {article}{(words.Length < 2 ? words.FirstOrDefault() : string.Join(", ", words[..^1]) + last + words[^1])}";
            }

            public static string IsNotObject(bool multipleTargets) => multipleTargets ? "are not objects" : "is not an object";
            public static string IsMinion(bool multipleTargets) => $"{Was(multipleTargets)} summoned";
            public static string IsNotMinion(bool multipleTargets) => $"{Was(multipleTargets)} not summoned";
            public static string IsReanimated(bool multipleTargets) => $"{Was(multipleTargets)} reanimated";
            public static string IsBigBoss(bool multipleTargets) => multipleTargets ? "are big bosses" : "is big boss";
            public static string IsBoss(bool multipleTargets) => multipleTargets ? "are bosses" : "is boss";

            public static string TargetInRange(ConditionComparison isIn, int range, bool multipleTargets) => $"{Is(multipleTargets)} {isIn.Range(range)}";
            /// <summary>
            /// "n't" joins the verb directly, giving "isn't" or "aren't". The neighbour's noun
            /// takes its number from the targets, not from how many neighbours there are.
            /// </summary>
            public static string IsAdjacentToCharacter(bool isNotAdjacent, ConditionCharacterTeam to, bool multipleTargets)
                => $"{Is(multipleTargets)}{(isNotAdjacent ? "n't" : "")} adjacent to {to.ToDescription(multipleTargets)}";

            static string Is(bool areMany) => areMany ? "are" : "is";
            static string Was(bool areMany) => areMany ? "were" : "was";
            /// <summary>
            /// The number comes first and the negation second, and Was above takes a number too;
            /// the helpers of the same names in Condition take a negation instead.
            /// </summary>
            static string Has(bool areMany, bool not = false) => not ? areMany ? "don't have" : "doesn't have" : areMany ? "have" : "has";
        }
    }
}

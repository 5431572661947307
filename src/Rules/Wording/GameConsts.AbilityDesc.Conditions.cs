/*
 * Builds the clauses that say when an ability step or a talent applies. Methods in Condition
 * return an opening clause with its own trailing space, and all but Chance end in a comma, so the
 * action can be appended directly. Those in TalentCondition return bare clauses with neither a
 * leading "if" nor a trailing comma. Comparisons, teams and types become words through extension
 * methods such as Count, Range and ToDescription, while small private helpers pick the verb form.
 * Health sits in AbilityDesc itself, so both nested classes can reach it. No state is kept between
 * calls.
 */
using Game.Battles.Conditions;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Enums;
using static Game.Battles.Conditions.TalentConditionCurrentHealth;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Wording;

public static partial class GameConsts
{
    public static partial class AbilityDesc
    {
        /// When a step is taken; the action follows at once.
        public static class Condition
        {
            /// <summary>
            /// Has no comma because the sentence runs straight on into the verb: 25 gives "25%
            /// chance this action ". The trailing space must stay, or the two words would fuse.
            /// </summary>
            public static string Chance(int chance) => $"{chance}% chance this action ";
            public static string HasStatus(string statusTag, bool doesNotHave) => $"if this actor {Has(doesNotHave)} {statusTag}, ";
            public static string TargetHasStatus(string statusTag, bool doesNotHave) => $"if the target {Has(doesNotHave)} {statusTag}, ";
            /// <summary>
            /// The enum member's own name is printed, so renaming a StatusEffectType member changes
            /// the text players read.
            /// </summary>
            public static string HasBuffOrDebuff(StatusEffectType statusEffectType, bool doesNotHave)
                => $"if this actor {Has(doesNotHave)} at least one active {statusEffectType}, ";
            public static string MinionsInBattle(int amount) => $"if this Hero currently has {amount} or more live Minions, ";

            /// <summary>
            /// Any comparison other than the two bounds falls to the last arm and means that one
            /// turn: 3 gives "in turn number 3, ".
            /// </summary>
            public static string BattleTurnCount(ConditionComparison happensIn, int turns) => happensIn switch
            {
                ConditionComparison.GreaterOrEqual => $"starting from turn number {turns}, ",
                ConditionComparison.LessThanOrEqual => $"up to turn number {turns}, ",
                _ => $"in turn number {turns}, ",
            };

            public static string CurrentHealth(HealthComparison healthIs, int toPercent) => $"if this actor has {Health(healthIs, toPercent)} HP, ";
            public static string TargetHasShield(bool doesNotHave) => $"if target {Has(doesNotHave)} a shield, ";
            public static string IsInDisadvantage() => "if in @disadvantage, ";

            public static string HasShield(ConditionComparison has, int shieldAmount)
            {
                // The noun follows the number alone, 1 giving "1 shield" and 2 giving "2 shields";
                // the comparison arms below share the result.
                var shields = $"{shieldAmount} {(shieldAmount == 1 ? "shield" : "shields")}";
                // An amount below 1 skips the comparison and reads "a shield", whatever has says.
                // The upper bound is worded from 1, so LessThanOrEqual with 3 gives "1 to 3
                // shields" and holding none is not described as a match.
                return $"if this actor has {(shieldAmount < 1 ? "a shield" : has switch
                {
                    ConditionComparison.GreaterOrEqual => $"at least {shields}",
                    ConditionComparison.LessThanOrEqual => $"1 to {shields}",
                    _ => $"exactly {shields}",
                })}, ";
            }

            /// <summary>
            /// AnyCharacter goes without the article "an"; the other target types get it before
            /// their singular description.
            /// </summary>
            public static string IsAdjacent(CharacterAbilityTargetType targetType, bool isAdjacent)
                => $"if this actor {(isAdjacent ? "is" : "is not")} adjacent to {(targetType == CharacterAbilityTargetType.AnyCharacter ? "" : "an ")}{targetType.DescriptionClause(false)}, ";

            public static string IsTargetOfType(CharacterTypes type) => $"if the target is {type.PreDescriptionClause()} {type.DescriptionClause(false)}, ";
            public static string IsTargetOfClass(CharacterClasses @class) => $"if the target is of the {@class.EnumToString()} class, ";
            public static string TargetInRange(ConditionComparison isIn, int range) => $"if the target is {isIn.Range(range)}, ";

            /// <summary>
            /// Exactly prints the bare number, so 3 reads "moved 3 tiles"; the other comparisons
            /// take their wording from Count.
            /// </summary>
            public static string StepsMovedDuringAction(ConditionComparison comparison, int steps)
                => $"if this actor moved {(comparison == ConditionComparison.Exactly ? $"{steps}" : comparison.Count(steps))} tiles during this action, ";

            public static string WasStatusRemoved(string statusTag, bool wasNotRemoved) => $"if {statusTag} {Was(wasNotRemoved)} removed during this action, ";
            public static string WasBuffOrDebuffRemoved(StatusEffectType statusEffectType, bool not)
                => $"if a {statusEffectType} status was {(not ? "not " : "")}removed during this action, ";

            /// <summary>
            /// If supplies the opening and the counted group, and Have the verb, which stays in its
            /// plural form whatever the amount. The plural "s" is glued to the enum member's name.
            /// </summary>
            public static string CharactersHaveStatusType(int amountOfCharacters, ConditionComparison has, ConditionCharacterTeam team, bool doesNotHave, StatusEffectType statusEffectType)
                => $"{If(amountOfCharacters, has, team)} {Have(doesNotHave)} {statusEffectType}s, ";

            public static string CharactersHaveSpecificStatus(int amountOfCharacters, ConditionComparison has, ConditionCharacterTeam team, bool doesNotHave, string statusTag)
                => $"{If(amountOfCharacters, has, team)} {Have(doesNotHave)} {statusTag}, ";

            public static string CharactersAliveInBattle(int amountOfCharacters, ConditionComparison has, ConditionCharacterTeam team, CharacterTypes type)
                => $"{If(amountOfCharacters, has, team)} of type '{type.DescriptionClause(false)}' are in battle, ";

            public static string CharactersOfFactionInBattle(int amountOfCharacters, ConditionComparison has, ConditionCharacterTeam team, CharacterFaction faction)
                => $"{If(amountOfCharacters, has, team)} of the {faction.EnumToString()} faction are in battle, ";

            public static string CharacterWasAttackedDuringAction(ConditionCharacterTeam team, bool wasNotAttacked)
                => $"if {team.ToDescriptionWithArticle()} character {Was(wasNotAttacked)} attacked during the action, ";

            /// <summary>
            /// Reads as group, measure and share, for instance "if self has at least 50% HP, ". The
            /// hero type is woven into the group because its place in the sentence depends on the
            /// team.
            /// </summary>
            public static string TeamHaveHpPercentage(ConditionCharacterTeam team, ConditionCharacterType type, ConditionComparison has, int hpPercentage)
            {
                // Teams other than Ally, Enemy and Any fall to the "self" arm, where a type of Any
                // is dropped, as there is nothing to narrow down.
                var group = team switch
                {
                    ConditionCharacterTeam.Ally => $"all {type.ToDescription(false)} allies have",
                    ConditionCharacterTeam.Enemy => $"all {type.ToDescription(false)} enemies have",
                    ConditionCharacterTeam.Any => $"all {type.ToDescription(true)} has",
                    _ => type == ConditionCharacterType.Any ? "self has" : $"self is {type.ToDescription(false)} and has",
                };
                var measure = has switch
                {
                    ConditionComparison.GreaterOrEqual => "at least",
                    ConditionComparison.LessThanOrEqual => "at most",
                    _ => "exactly",
                };
                // Only the number turns into "full" at 100; the measure stays in front, so an
                // exact 100 reads "exactly full HP".
                return $"if {group} {measure} {(hpPercentage == 100 ? "full" : $"{hpPercentage}%")} HP, ";
            }

            /// <summary>
            /// Opens the four Characters... clauses. The noun is singular only for an exact amount
            /// of 1 or less; "at least 1" already counts as plural, since more may match.
            /// </summary>
            static string If(int amount, ConditionComparison has, ConditionCharacterTeam team)
                => $"if {has.Count(amount)} {team.ToDescription(amount > 1 || has != ConditionComparison.Exactly)}";

            /// <summary>
            /// The flag is a negation in all three verb helpers: true yields the negative form.
            /// Callers therefore pass doesNotHave or wasNotRemoved straight through, without
            /// inverting it.
            /// </summary>
            static string Has(bool not) => not ? "doesn't have" : "has";
            static string Have(bool not) => not ? "don't have" : "have";
            static string Was(bool not) => not ? "wasn't" : "was";
        }

        /// While a talent or a trait works.
        public static class TalentCondition
        {
            /// <summary>
            /// An exact zero gets its own negative sentence instead of a count of 0. Otherwise the
            /// noun is singular just for an exact 1.
            /// </summary>
            public static string AdjacentToCharacters(int characterCount, ConditionCharacterTeam team, ConditionComparison has)
                => characterCount == 0 && has == ConditionComparison.Exactly ? $"this hero is not adjacent to any {team.ToDescription(false)}"
                    : $"this hero is adjacent to {has.Count(characterCount)} {team.ToDescription(has != ConditionComparison.Exactly || characterCount != 1)}";

            public static string CurrentHealth(HealthComparison healthIs, int toPercent) => $"this Hero has {Health(healthIs, toPercent)} HP";
            public static string HasSpecificStatuses(IEnumerable<string> statusTags) => $"this hero has {string.Join(" or ", statusTags)}";
            /// <summary>
            /// Here the flag is positive, unlike the doesNotHave flags in Condition, so passing one
            /// of those unchanged would reverse the meaning.
            /// </summary>
            public static string HasStatusType(bool has, StatusEffectType statusType)
                => has ? $"this hero has at least 1 {statusType}" : $"this hero does not have any {statusType}s";

            public static string EnemiesOnField(int amountOfEnemies, ConditionComparison comparison, ConditionCharacterTeam team)
                => $"{There(amountOfEnemies, comparison, team)} on the battlefield";

            /// <summary>
            /// The word "shield" follows the amount alone, while There also weighs the comparison
            /// when it picks its noun.
            /// </summary>
            public static string CharactersHaveShields(int amountOfCharacters, ConditionComparison comparison, ConditionCharacterTeam team)
                => $"{There(amountOfCharacters, comparison, team)} with {(amountOfCharacters == 1 ? "shield" : "shields")}";

            /// <summary>
            /// An exact 1 needs the singular "there is exactly one"; anything else, an exact 0
            /// included, takes "there are" with a plural noun.
            /// </summary>
            static string There(int amount, ConditionComparison comparison, ConditionCharacterTeam team)
                => amount == 1 && comparison == ConditionComparison.Exactly ? $"there is exactly one {team.ToDescription(false)}"
                    : $"there are {comparison.Count(amount)} {team.ToDescription(true)}";
        }

        /// <summary>
        /// "full" appears only when the comparison is not BelowOrEqual: 100 then gives "full" and
        /// 50 gives "above 50%", whereas BelowOrEqual with 100 still gives "below 100%".
        /// </summary>
        static string Health(HealthComparison healthIs, int toPercent)
            => healthIs == HealthComparison.BelowOrEqual ? $"below {toPercent}%" : toPercent == 100 ? "full" : $"above {toPercent}%";
    }
}

/*
 * Words the targets of an action and the places where summoned characters appear. The target
 * methods build a noun phrase and pass it to One or Many, which attach the optional filter: One as
 * a condition on a single target, Many as a "that" clause on a group. Where more words must follow
 * the filtered noun, the method places them after the call. The spawn texts stand apart from this
 * and take no filter. The methods share no state, so they can be called in any order.
 */
using Game.Characters.Abilities;
using static Game.Battles.Targets.BattleAtomicActionTargetSelectionStrategyStraightLine;

namespace Game.Wording;

public static partial class GameConsts
{
    public static partial class AbilityDesc
    {
        /// Whom an action meets.
        public static class TargetSelection
        {
            public static string Single(string? filterClause) => One("a single target", "this target", filterClause);
            public static string Self(string? filterClause) => One("this actor", "this actor", filterClause);

            /// <summary>
            /// The noun is repeated after "this", so the filter plainly refers to the chosen
            /// character and not to the actor.
            /// </summary>
            public static string TargetByScoreDescription(string descriptionClause, string? filterClause, CharacterAbilityTargetType affectedTargetType)
                => One($"{descriptionClause} {affectedTargetType.DescriptionClause(false)}", $"this {affectedTargetType.DescriptionClause(false)}", filterClause);

            public static string Chain(string? filterClause, CharacterAbilityTargetType affectedTargetType, int chainSize)
            {
                // The noun is plural only above 1, to agree with the number printed in the chain
                // phrase.
                var word = affectedTargetType.DescriptionClause(chainSize > 1);
                var chain = $"this target and chains up to {chainSize} adjacent {word}";
                // Just a chain of exactly 1 words its filter as "only if this ..."; other sizes
                // treat the chain as a group.
                return chainSize == 1 ? One(chain, $"this {word}", filterClause) : Many(chain, filterClause);
            }

            public static string Adjacent(string? filterClause, CharacterAbilityTargetType affectedTargetType, bool shouldInclude, int range)
            {
                var (word, within) = (affectedTargetType.DescriptionClause(true), range > 1 ? $" within {range} tiles" : "");
                // Three wordings: with the actor included, "this actor and adjacent ..." plus any
                // range; without it, a range above 1 gives "... within 2 tiles"; and a range of 1
                // falls back to "adjacent to this actor".
                return Many(shouldInclude ? $"this actor and adjacent {word}{within}" : range > 1 ? word + within : $"{word} adjacent to this actor", filterClause);
            }

            /// <summary>
            /// The filter goes in before the range, right after the noun it limits. Wrapping the
            /// whole sentence in Many would make it read as if the range were being filtered.
            /// </summary>
            public static string AllWithinRange(string? filterClause, CharacterAbilityTargetType affectedTargetType)
                => $"all {Many(affectedTargetType.DescriptionClause(true), filterClause)} within this actor's ability range";

            public static string AOE(string? filterClause, CharacterAbilityTargetType affectedTargetType, int aoeSize, bool shouldInclude)
            {
                var around = $"{affectedTargetType.DescriptionClause(true)} within {PhraseWords.Tiles(aoeSize)}";
                return Many(shouldInclude ? $"the target and {around}" : $"{around} from the target", filterClause);
            }

            public static string Mass(string? filterClause, CharacterAbilityTargetType affectedTargetType, bool shouldShuffleTargets)
                => Many($"{(shouldShuffleTargets ? "random" : "all")} {affectedTargetType.DescriptionClause(true)} in the battlefield", filterClause);

            public static string PiercingRange(string? filterClause, CharacterAbilityTargetType affectedTargetType, int size)
                => Many($"the target and {affectedTargetType.DescriptionClause(true)} standing within {PhraseWords.Tiles(size)} behind it", filterClause);

            /// <summary>
            /// Only the characters in between are filtered; the target stays outside Many, so its
            /// wording carries no condition.
            /// </summary>
            public static string LineToTarget(string? filterClause, CharacterAbilityTargetType affectedTargetType)
                => $"the target and {Many(affectedTargetType.DescriptionClause(true), filterClause)} between the target and this actor";

            /// <summary>
            /// Joins the filter with "and" instead of calling Many, because "vertical to it"
            /// already describes the group and the filter adds a second condition.
            /// </summary>
            public static string StraightLine(string? filterClause, CharacterAbilityTargetType affectedTargetType, LineTypes lineType)
                => $"the target and all {affectedTargetType.DescriptionClause(true)} {Name(lineType)} to it{(filterClause is null ? "" : $" and {filterClause}")}";

            public static string PreviousTargetsInStep(string? filterClause) => Many("those target(s)", filterClause);

            /// <summary>
            /// The actor's mention comes before the filter, so the "that" clause ends the phrase:
            /// "2 random ... including this actor that ...".
            /// </summary>
            public static string Random(string? filterClause, CharacterAbilityTargetType affectedTargetType, int amount, bool allowSelf)
                => Many($"{amount} random {affectedTargetType.DescriptionClause(amount > 1)}{(allowSelf ? " including this actor" : "")}", filterClause);

            /// <summary>
            /// An amount below 1 prints no number and takes the plural, giving "random ... in
            /// range"; 1 gives the singular.
            /// </summary>
            public static string RandomTargetInRangeDescription(CharacterAbilityTargetType affectedTargetType, int amount)
                => $"{(amount >= 1 ? $"{amount} " : "")}random {affectedTargetType.DescriptionClause(amount != 1)} in range";

            /// Where those who are called appear.
            public const string AdjacentClause = "adjacent to this actor";
            /// <summary>
            /// These constants complete a phrase about where a character appears, so they start
            /// with a preposition and have no final stop.
            /// </summary>
            public const string AllWithinRangeClause = "within this actor's ability range";
            public const string MassSpawn = "within random locations in the battlefield";
            public const string SelfSpawn = "in the actor's location";
            public const string SingleSpawn = "in the target location";
            public const string PreviousTargetsInStepSpawn = "next to each of those targets";

            /// <summary>
            /// The tiles are worded here and not by PhraseWords.Tiles, because "random" has to
            /// stand between number and noun, as in "within 2 random tiles".
            /// </summary>
            public static string AOESpawn(int aoeSize, bool shuffleTargets)
                => $"within {aoeSize}{(shuffleTargets ? " random" : "")} {(aoeSize == 1 ? "tile" : "tiles")} from the target location";

            public static string StraightLineSpawn(LineTypes lineType) => $"in a {Name(lineType)} line";

            /// <summary>
            /// Any line type other than Horizontal reads as vertical, so a third member would need
            /// its own arm.
            /// </summary>
            static string Name(LineTypes lineType) => lineType == LineTypes.Horizontal ? "horizontal" : "vertical";
            /// <summary>
            /// Only null means that there is no filter. The clause must begin with a verb in the
            /// plural, as in "that are bosses".
            /// </summary>
            static string Many(string targets, string? filterClause) => filterClause is null ? targets : $"{targets} that {filterClause}";
            /// <summary>
            /// The second argument names the target again for the condition: "a single target only
            /// if this target has ...". The filter needs a singular verb here.
            /// </summary>
            static string One(string target, string same, string? filterClause) => filterClause is null ? target : $"{target} only if {same} {filterClause}";
        }
    }
}

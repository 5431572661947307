/*
 * Words the events that set off an ability, a talent or a trait. Most methods hand a team and an
 * event text to When, which writes "when", the team with its article, and the event. Event texts
 * therefore start with what directly follows the team, usually "Hero" and a verb. Of adds a class
 * restriction and Lower names the kind of status, while GetCharacterTypesClause lists character
 * types. The results carry no trailing comma or space, unlike the clauses in Condition, so the
 * caller must supply what separates them from the effect.
 */
using Game.Battles;
using Game.Battles.Conditions;
using Game.Characters;
using Infrastructure.Enums;
using Infrastructure.Formatting;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Wording;

public static partial class GameConsts
{
    public static partial class AbilityDesc
    {
        /// What sets an ability, a talent or a trait off.
        public static class Triggers
        {
            /// <summary>
            /// The turn is shown as an ordinal, which AddOrdinalSuffix forms from the number.
            /// </summary>
            public static string OnTurnXStart(int turn) => $"when the {turn.AddOrdinalSuffix()} turn starts";
            /// <summary>
            /// Opens with "if" and not "when", since it names a state at the start of battle and
            /// not an event. The words match Condition.IsInDisadvantage without its comma, so keep
            /// the two alike.
            /// </summary>
            public static string OnDefensiveBattleStart() => "if in @disadvantage";
            public static string OnCharacterDeath(ConditionCharacterTeam team, ConditionCharacterType characterType) => When(team, $"{characterType.ToDescription(false)} is defeated");
            public static string OnAllyAttackedAnEnemy(bool isInRange) => isInRange ? "when an ally in range attacks an enemy" : "when an ally attacks an enemy";

            /// <summary>
            /// Both restrictions are optional and drop out when set to Any; with both at Any the
            /// text is just "when this Hero kills an enemy".
            /// </summary>
            public static string OnEnemyDeathByThisActor(ConditionCharacterType characterType, ConditionTeamTurn teamTurn)
            {
                // The leading space is part of the value, so a missing type leaves no double space
                // behind "enemy".
                var kind = characterType == ConditionCharacterType.Any ? "" : $" {characterType.ToDescription(false)}";
                return $"when this Hero kills an enemy{kind}{(teamTurn == ConditionTeamTurn.Any ? "" : $" on {teamTurn.ToDescription()}")}";
            }

            public static string OnHeroBecameAdjacent(ConditionCharacterTeam team) => When(team, "Hero becomes adjacent to this actor");
            public static string OnHeroUsedHealing(ConditionCharacterTeam team) => When(team, "Hero uses a healing ability");
            public static string OnHeroGotStatus(ConditionCharacterTeam team, string statusTag) => When(team, $"Hero receives a {statusTag}");
            public static string OnHeroGotExtraTurn(ConditionCharacterTeam team) => When(team, "Hero receives an extra turn");
            public static string OnHeroSpawnedMinion(ConditionCharacterTeam team) => When(team, "Hero spawns a minion");
            /// <summary>
            /// Without types, whether null or empty, the text speaks of a "character"; with some it
            /// names them, as in "hero or boss joins the battle".
            /// </summary>
            public static string OnTeamCharacterJoinedBattle(ConditionCharacterTeam team, IReadOnlyList<CharacterTypes>? types)
                => When(team, $"{GetCharacterTypesClause(types)} joins the battle");
            /// <summary>
            /// The event begins with the verb, so the team description itself becomes the subject;
            /// the next method does the same.
            /// </summary>
            public static string OnTeamHeroRevived(ConditionCharacterTeam team) => When(team, "is revived");
            public static string OnTeamHeroExecutedCriticalHit(ConditionCharacterTeam team) => When(team, "executes a critical hit");

            /// <summary>
            /// Of ends in its own space when there is a class, so "Hero" follows it directly with
            /// no space in the template.
            /// </summary>
            public static string OnHeroUsedMassAttack(ConditionCharacterTeam team, ConditionCharacterClass charClass) => When(team, $"{Of(charClass)}Hero executes a mass attack");
            public static string OnAttackedMultipleEnemiesInSingleAction(ConditionCharacterTeam team, ConditionCharacterClass charClass)
                => When(team, $"{Of(charClass)}Hero hits more than one enemy with a single attack");

            public static string OnHeroUsedMeleeAttack(ConditionCharacterTeam team) => When(team, "Hero executes a melee attack");
            public static string OnHeroUsedRangedAttack(ConditionCharacterTeam team) => When(team, "Hero executes a ranged attack");
            public static string OnHeroBlockedMeleeAttack(ConditionCharacterTeam team) => When(team, "Hero blocks a melee attack");

            /// <summary>
            /// The last arm serves a trigger that accepts either movement, and also any action
            /// other than Push and Pull.
            /// </summary>
            public static string OnHeroPushedOrPulled(ConditionCharacterTeam team, ConditionActionPushOrPull action) => When(team, action switch
            {
                ConditionActionPushOrPull.Push => "Hero is pushed",
                ConditionActionPushOrPull.Pull => "Hero is pulled",
                _ => "Hero is pushed or pulled",
            });

            public static string OnHeroLostShield(ConditionCharacterTeam team) => When(team, "Hero loses a shield");
            public static string OnHeroGainedShields(ConditionCharacterTeam team) => When(team, "Hero gains one or more shields");

            /// <summary>
            /// didGain picks only the verb. The text limits the trigger to changes caused by
            /// another character, so it suits only triggers that leave out the hero's own actions.
            /// </summary>
            public static string OnHeroLostOrGainedBuffOrDebuff(ConditionCharacterTeam team, StatusEffectType statusType, bool didGain)
                => When(team, $"Hero {(didGain ? "gains" : "loses")} one or more {Lower(statusType)}s due to another character’s action");

            /// <summary>
            /// The status kind appears twice, as what is blocked and in the name of the blocking
            /// status, so both come from the same argument.
            /// </summary>
            public static string OnHeroBlockedStatus(ConditionCharacterTeam team, StatusEffectType statusType)
                => When(team, $"Hero blocks one or more {Lower(statusType)}s thanks to block {Lower(statusType)}s status");

            public static string OnHeroAttackedWithClassAdvantage(ConditionCharacterTeam team) => When(team, "Hero attacks with class advantage");
            public static string OnCharacterHealthChanged(ConditionCharacterTeam team, bool isGain) => When(team, $"hero {(isGain ? "gains" : "loses")} HP");

            /// "hero, boss or minion".
            public static string GetCharacterTypesClause(IReadOnlyList<CharacterTypes>? types)
            {
                // A null list is treated as empty, which leads to the general word below. The
                // descriptions are always singular, as the clause is the subject of "joins".
                string[] words = [.. (types ?? []).Select(type => type.DescriptionClause(false))];
                return words.Length switch
                {
                    0 => "character",
                    1 => words[0],
                    _ => $"{string.Join(", ", words[..^1])} or {words[^1]}",
                };
            }

            /// <summary>
            /// The article comes with the team's description, so event texts must not start with
            /// one of their own.
            /// </summary>
            static string When(ConditionCharacterTeam team, string happens) => $"when {team.ToDescriptionWithArticle()} {happens}";
            static string Of(ConditionCharacterClass charClass) => charClass == ConditionCharacterClass.Any ? "" : $"of the {charClass.EnumToString()} Class ";
            /// <summary>
            /// Anything that is not Buff is called a debuff, so a third status kind would be
            /// mislabelled until it gets its own word.
            /// </summary>
            static string Lower(StatusEffectType type) => type == StatusEffectType.Buff ? "buff" : "debuff";
        }
    }
}

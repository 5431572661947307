/*
 * Turns a battle trigger into the opening clause of a sentence, such as a moment or "when somebody
 * does something". Describe first handles triggers that are moments in time; the others go through
 * When to Event, which picks the acting character and passes it with a phrase key to Does. Several
 * keys are built from enum member names, so renaming such a member also changes the key that is
 * looked up. A trigger that reaches Event without an arm there throws NotImplementedException.
 */
using Game.Battles.Conditions;
using Game.Battles.Triggers;
using static Game.Characters.Statuses.CharacterStatusBaseData;
using static Game.Wording.Abilities.NounPhrases;

namespace Game.Wording.Abilities;

/// Describes the triggers of abilities, as the first part of a sentence.
static class TriggerPhrases
{
    /// <summary>
    /// The order of the arms decides the result. The first three types are taken before the Timing
    /// check, so their own wording wins whatever their Timing is. A trigger with a Timing never
    /// reaches Event and needs no arm there. A kill trigger bound to a team's turn puts the
    /// complete When clause inside a turn phrase; with Any it falls to the last arm and gets the
    /// When clause alone. The technical start trigger gives an empty string, so callers must cope
    /// with a missing clause.
    /// </summary>
    public static string Describe(this BattleTrigger trigger, TagsHolder tags) => trigger switch
    {
        BattleTriggerTechnicalOnStartedBattle => "",
        BattleTriggerOnDefensiveBattleStart => GameConsts.AbilityDesc.DisadvantageKeyword("Phrases.Moment.Defending"),
        BattleTriggerOnTurnXStart start => "Phrases.Moment.Turn".TranslatePhrase(("turn", start.turn + 1)),          // `turn` is the number of completed turns
        { Timing: { } timing } => $"Phrases.Moment.{timing}".TranslatePhrase(),
        BattleTriggerOnEnemyDeathByThisActor { teamTurn: not ConditionTeamTurn.Any and var turn } =>
            $"Phrases.Moment.{turn}Turn".TranslatePhrase(("event", When(trigger, tags))),
        _ => When(trigger, tags),
    };

    /// Describes a battle event in an ability's description, for example "an ally loses a shield". `who` is "an ally", `thing` is "a shield", and `key` is
    /// the localization key of the phrase.
    public static string Does(this string who, string key, string thing = "") => key.TranslatePhrase(("who", who), ("thing", thing));

    /// <summary>
    /// Adds the "when" around the event. It is kept apart from Event because the turn-bound kill
    /// trigger needs the finished clause as a part of a larger phrase.
    /// </summary>
    static string When(BattleTrigger trigger, TagsHolder tags) => "Phrases.When".TranslatePhrase(("event", Event(trigger, tags)));

    /// <summary>
    /// Gives the bare event without "when". A new trigger type needs either a Timing or an arm
    /// here, or describing it fails at run time.
    /// </summary>
    static string Event(BattleTrigger trigger, TagsHolder tags)
    {
        // Team triggers name the team they watch; any other trigger is about the character itself.
        // Arms for allies or enemies ignore this value and name their own subject, so a change
        // here doesn't affect them.
        var who = trigger is BattleTriggerOnTeamEvent { team: var team } ? Who(team) : Self;
        // A positive health change must be matched before the general health arm, which words
        // every other change as a loss. Traced through: a positive change calls Gets with "life",
        // which calls Does with the key "Phrases.Event.Gets", `who` as the subject and "life" as
        // the thing. Where a trigger is limited to a class or character type, Only narrows the
        // subject. The kill trigger is different: its subject is the killer, so the type narrows
        // the enemy that is passed as the thing.
        return trigger switch
        {
            BattleTriggerOnActorUsedAnyAbility => who.Does("Phrases.Event.UsesSkill"),
            BattleTriggerOnActorDidntUseAbility => who.Does("Phrases.Event.Waits"),
            BattleTriggerOnUsedHarmfulAbility => who.Does("Phrases.Event.Harms"),

            BattleTriggerOnAttackedAnEnemy => who.Does("Phrases.Event.Attacks"),
            BattleTriggerOnAllyAttackedAnEnemy attack => (attack.isInRange ? Ally.At(InRange) : Ally).Does("Phrases.Event.Attacks"),
            BattleTriggerOnAdjacentAllyAttackedAnEnemy => Ally.At(Nearby).Does("Phrases.Event.Attacks"),
            BattleTriggerOnHitAnEnemy => who.Does("Phrases.Event.Hits"),
            BattleTriggerOnAttackedAnAdjacentEnemy => who.Does("Phrases.Event.AttacksNeighbor"),
            BattleTriggerOnHeroUsedMeleeAttack => who.Does("Phrases.Event.Melee"),
            BattleTriggerOnHeroUsedRangedAttack => who.Does("Phrases.Event.Ranged"),
            BattleTriggerOnHeroUsedMassAttack attack => who.Only(attack.@class.Kind()).Does("Phrases.Event.Mass"),
            BattleTriggerOnAttackedMultipleEnemiesInSingleAction attack => who.Only(attack.@class.Kind()).Does("Phrases.Event.HitsSeveral"),
            BattleTriggerOnHeroAttackedWithClassAdvantage => who.Does("Phrases.Event.Advantage"),
            BattleTriggerOnTeamHeroExecutedCriticalHit => who.Does("Phrases.Event.Critical"),

            BattleTriggerOnAttackedByEnemy => who.Does("Phrases.Event.Attacked"),
            BattleTriggerOnAllyWasAttacked => Ally.Does("Phrases.Event.Attacked"),
            BattleTriggerOnAdjacentAllyWasAttacked => Ally.At(Nearby).Does("Phrases.Event.Attacked"),
            BattleTriggerOnAdjacentEnemyWasAttackedByAlly => Enemy.At(Nearby).Does("Phrases.Event.Attacked"),
            BattleTriggerOnAttackedByAdjacentEnemy => who.Does("Phrases.Event.AttackedByNeighbor"),
            BattleTriggerOnAttackedByNonAdjacentEnemy => who.Does("Phrases.Event.AttackedFromAfar"),
            BattleTriggerOnBlockedAttack => who.Does("Phrases.Event.Blocks"),
            BattleTriggerOnHeroBlockedMeleeAttack => who.Does("Phrases.Event.BlocksMelee"),

            BattleTriggerOnHealedAlly or BattleTriggerOnHeroUsedHealing => who.Does("Phrases.Event.Heals"),
            BattleTriggerOnTeamHeroRevived => who.Does("Phrases.Event.Revived"),
            BattleTriggerOnActorHpDroppedBelow50Percent => who.Does("Phrases.Event.BelowHalf"),
            BattleTriggerOnActorLost30PercentMaxHealthOnAction => who.Does("Phrases.Event.HeavyBlow"),
            BattleTriggerOnCharacterHealthChanged { change: ConditionPositiveNegative.Positive } => Gets("Phrases.Thing.Life".TranslatePhrase()),
            BattleTriggerOnCharacterHealthChanged => Loses("Phrases.Thing.Life".TranslatePhrase()),

            BattleTriggerOnGaveAllyExtraTurn => Gives("Phrases.Thing.ExtraTurn".TranslatePhrase()),
            BattleTriggerOnHeroGotExtraTurn => Gets("Phrases.Thing.ExtraTurn".TranslatePhrase()),
            BattleTriggerOnGaveAllyShield => Gives(Shield),
            BattleTriggerOnHeroGainedShields => Gets(Shield),
            BattleTriggerOnHeroLostShield => Loses(Shield),
            BattleTriggerOnDestroyEnemyShield => who.Does("Phrases.Event.BreaksShield"),
            BattleTriggerOnAppliedBuffToAlly => Gives(StatusEffectType.Buff.Thing()),
            BattleTriggerOnAppliedDebuffToEnemy => Gives(StatusEffectType.Debuff.Thing()),
            BattleTriggerOnHeroGotStatus got => Gets(got.status.Thing(tags)),
            BattleTriggerOnHeroGainedBuffOrDebuff gained => Gets(gained.statusType.Thing()),
            BattleTriggerOnHeroLostBuffOrDebuff lost => Loses(lost.statusType.Thing()),
            BattleTriggerOnHeroBlockedStatus blocked => who.Does("Phrases.Event.Wards", blocked.statusType.Thing()),

            BattleTriggerOnHeroPushedOrPulled moved => who.Does($"Phrases.Event.Moved{moved.action}"),
            BattleTriggerOnTeamCharacterJoinedBattle joined => who.Only(joined.types.Kind()).Does("Phrases.Event.Joins"),
            BattleTriggerOnHeroSpawnedMinion => who.Does("Phrases.Event.Summons"),
            BattleTriggerOnHeroBecameAdjacent => who.Does("Phrases.Event.ComesClose"),
            BattleTriggerOnEnemyEnteredMeleeRange => Enemy.Does("Phrases.Event.ComesClose"),
            BattleTriggerOnEnemyEnteredRange => Enemy.Does("Phrases.Event.ComesInRange"),

            BattleTriggerOnSelfDeath => who.Does("Phrases.Event.Falls"),
            BattleTriggerOnCharacterDeath death => who.Only(death.characterType.Kind()).Does("Phrases.Event.Falls"),
            BattleTriggerOnMySummonedMinionDied => Ally.Only("Phrases.Kind.OwnMinion".TranslatePhrase()).Does("Phrases.Event.Falls"),
            BattleTriggerOnEnemyDeathByThisActor death => who.Does("Phrases.Event.Defeats", "Phrases.Thing.Enemy".TranslatePhrase()
                .Only(death.characterType.Kind())),
            BattleTriggerOnFirstEnemyDeathInRoundByThisActor => who.Does("Phrases.Event.Defeats", "Phrases.Thing.FirstEnemy".TranslatePhrase()),
            _ => throw new NotImplementedException($"{trigger.GetType().Name} has no words"),
        };

        // The receiver isn't passed on. Buffs for allies and debuffs for enemies use the same
        // phrase and differ just in the thing.
        string Gives(string thing) => who.Does("Phrases.Event.Gives", thing);
        // Used where the subject receives something, whoever gave it.
        string Gets(string thing) => who.Does("Phrases.Event.Gets", thing);
        // The counterpart of Gets, with the same two values and another key.
        string Loses(string thing) => who.Does("Phrases.Event.Loses", thing);
    }
}

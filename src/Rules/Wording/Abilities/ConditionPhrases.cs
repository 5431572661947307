/*
 * Words the conditions under which an ability's step or a trait works, as an opening that
 * AbilityDescriptions puts before the effects. Step conditions fall into three groups: a chance,
 * an event during the action, and a state, which State words and Describe puts into an "if"
 * phrase. Trait conditions go into a "while" phrase. Both kinds share the helpers at the end,
 * which build the subject from a comparison, an amount and a side, and then pass it to a phrase
 * about health, possession or position.
 */
using Game.Battles.Conditions;
using Game.Characters.Abilities;
using static Game.Battles.Conditions.ConditionComparison;
using static Game.Battles.Conditions.TalentConditionCurrentHealth;
using static Game.Wording.Abilities.NounPhrases;

namespace Game.Wording.Abilities;

/// Describes the conditions of abilities, as the first part of a sentence.
static class ConditionPhrases
{
    /// <summary>
    /// Events are matched first, and everything else goes to State. A new condition about an event
    /// needs an arm here, as State throws for types it doesn't know. The flags that turn an event
    /// round are passed to Meanwhile, which then uses the "unless" phrase.
    /// </summary>
    public static string Describe(this BattleStepCondition condition, TagsHolder tags) => condition switch
    {
        BattleStepConditionChance chance => "Phrases.ByChance".TranslatePhrase(("chance", chance.chance)),
        BattleStepConditionBlockedHitDuringAction => Meanwhile(Anybody.Does("Phrases.Event.Blocks")),
        BattleStepConditionEnemyDiedDuringAction => Meanwhile(Enemy.Does("Phrases.Event.Falls")),
        BattleStepConditionHadCriticalHit => Meanwhile(Anybody.Does("Phrases.Event.Critical")),
        BattleStepConditionHasRevivedAllyDuringAction => Meanwhile(Ally.Does("Phrases.Event.Revived")),
        BattleStepConditionStrongAttackDuringAction => Meanwhile(Anybody.Does("Phrases.Event.Advantage")),
        BattleStepConditionCharacterWasAttackedDuringAction attacked => Meanwhile(Who(attacked.team).Does("Phrases.Event.Attacked"), attacked.wasNotAttacked),
        BattleStepConditionWasBuffOrDebuffRemoved removed => Meanwhile(Anybody.Does("Phrases.Event.Loses", removed.statusEffectType.Thing()), removed.not),
        BattleStepConditionWasStatusRemoved removed => Meanwhile(Anybody.Does("Phrases.Event.Loses", removed.status.Thing(tags)), removed.wasNotRemoved),
        _ => "Phrases.If".TranslatePhrase(("state", State(condition, tags))),
    };

    /// <summary>
    /// Each arm gives only the state, and the phrase around it is the same for all. In
    /// HasStatusType the flag is turned round, because it tells that the status is present while
    /// Has asks whether the sentence is negated. An unknown type throws.
    /// </summary>
    public static string Describe(this TalentCondition condition, TagsHolder tags) => "Phrases.While".TranslatePhrase(("state", condition switch
    {
        TalentConditionAdjacentToCharacters adjacent => Stand(adjacent.has, adjacent.characterCount, adjacent.team.Side(), Nearby),
        TalentConditionXOrMoreCharactersOnField have => Stand(have.has, have.amountOfCharacters, have.team.Side(), OnField),
        TalentConditionCurrentHealth health => Life(health.healthIs, health.toPercent),
        TalentConditionHasShield => Has(Self, Shield),
        TalentConditionHasSpecificStatuses has => Has(Self, PhraseGrammar.Or(has.statuses.Select(status => status.Thing(tags)))),
        TalentConditionHasStatusType has => Has(Self, has.statusType.Thing(), !has.has),
        TalentConditionDidNotAttackThisWave => "Phrases.State.NoAttackYet".TranslatePhrase(),
        TalentConditionHasIncreasedSkillRange => "Phrases.State.LongRange".TranslatePhrase(),
        TalentConditionLastAllyAlive => "Phrases.State.Alone".TranslatePhrase(),
        _ => throw new NotImplementedException($"{condition.GetType().Name} has no words"),
    }));

    /// <summary>
    /// Gives the bare state, without the "if" that Describe adds. Throws for a condition that has
    /// no arm here, and so stops the whole description.
    /// </summary>
    static string State(BattleStepCondition condition, TagsHolder tags)
    {
        var target = "Phrases.Who.Target".TranslatePhrase();
        // The arm for a team of Self must stay above the general health arm, which speaks of all
        // members of a side and passes 2 as the amount. For shields, an amount below 1 means any
        // shield, so no comparison is worded. Being adjacent is told as a count: true becomes at
        // least 1 character nearby, false exactly 0.
        return condition switch
        {
            BattleStepConditionLastAllyAlive => "Phrases.State.Alone".TranslatePhrase(),
            BattleStepConditionIsOnArenaDefendingTeam => GameConsts.AbilityDesc.DisadvantageKeyword("Phrases.State.Defending"),
            BattleStepConditionBattleTurnCount count => "Phrases.State.Turn".TranslatePhrase(("amount", count.happensIn.Of($"{count.turns}"))),
            BattleStepConditionStepsMovedDuringAction moved => "Phrases.State.Moved".TranslatePhrase(("tiles", moved.are.Of(Tiles(moved.steps)))),

            BattleStepConditionHasFullHealth => Life(Self, Health(100)),
            BattleStepConditionHasHealthPercentage has => Life(has.healthIs, has.toPercent),
            BattleStepConditionHasShield has =>
                Has(Self, has.shieldAmount < 1 ? Shield : has.has.Of(GameConsts.AbilityDesc.ActionValues.ShieldsValue(has.shieldAmount, false))),
            BattleStepConditionHasBuffOrDebuff has => Has(Self, has.statusEffectType.Thing(), has.doesNotHave),
            BattleStepConditionHasStatus has => Has(Self, has.status.Thing(tags), has.doesNotHave),

            BattleStepConditionTargetHasShield has => Has(target, Shield, has.doesNotHave),
            BattleStepConditionTargetHasStatus has => Has(target, has.status.Thing(tags), has.doesNotHave),
            BattleStepConditionTargetInRange range => Stand(target, 1, range.isIn.Distance(range.range)),
            BattleStepConditionIsTargetOfClass wanted => "Phrases.State.TargetIs".TranslatePhrase(("kind", Group(wanted.@class.Translate()))),
            BattleStepConditionIsTargetOfType wanted => "Phrases.State.TargetIs".TranslatePhrase(("kind", wanted.type.Kind())),

            BattleStepConditionIsAdjacent adjacent =>
                Stand(adjacent.isAdjacent ? GreaterOrEqual : Exactly, adjacent.isAdjacent ? 1 : 0, adjacent.targetType, Nearby),
            BattleStepConditionXOrMoreCharactersOnField have => Stand(have.has, have.amountOfCharacters, have.team.Side(), OnField),
            BattleStepConditionCharactersAliveInBattle alive => Stand(alive.has, alive.amountOfCharacters, alive.team.Side(), OnField, alive.type.Kind()),
            BattleStepConditionCharactersOfFactionInBattle wanted =>
                Stand(wanted.has, wanted.amountOfCharacters, wanted.team.Side(), OnField, Group(wanted.faction.Translate())),
            BattleStepConditionMinionsInBattle minions =>
                Stand(GreaterOrEqual, minions.amount, CharacterAbilityTargetType.Ally, OnField, "Phrases.Kind.OwnMinion".TranslatePhrase()),

            BattleStepConditionXOrMoreCharactersHaveShields have => Have(have.has, have.amountOfCharacters, have.team, Shield),
            BattleStepConditionCharactersHaveSpecificStatus have =>
                Have(have.has, have.amountOfCharacters, have.team, have.status.Thing(tags), have.doesNotHave),
            BattleStepConditionCharactersHaveStatusType have =>
                Have(have.has, have.amountOfCharacters, have.team, have.statusEffectType.Thing(), have.doesNotHave),
            BattleStepConditionTeamHaveHpPercentage { team: ConditionCharacterTeam.Self } has =>
                Life(Self.Only(has.type.Kind()), has.has.Of(Health(has.hpPercentage))),
            BattleStepConditionTeamHaveHpPercentage have =>
                Life(All(have.team.Side()).Only(have.type.Kind()), have.has.Of(Health(have.hpPercentage)), amount: 2),
            _ => throw new NotImplementedException($"{condition.GetType().Name} has no words"),
        };
    }

    static string Meanwhile(string happens, bool isNegated = false) => (isNegated ? "Phrases.Unless" : "Phrases.Meanwhile").TranslatePhrase(("event", happens));
    /// <summary>
    /// Translates the two-way health comparison into the general one: BelowOrEqual with 50 becomes
    /// LessThanOrEqual applied to 50 percent health. Any other value is worded as GreaterOrEqual.
    /// </summary>
    static string Life(HealthComparison comparison, int percent)
        => Life(Self, (comparison == HealthComparison.BelowOrEqual ? LessThanOrEqual : GreaterOrEqual).Of(Health(percent)));
    /// <summary>
    /// amount isn't the health but how many the subject stands for: 1 unless given, 2 for a whole
    /// side.
    /// </summary>
    static string Life(string who, string health, int amount = 1) => "Phrases.State.Life".TranslatePhrase(("who", who), ("thing", health), ("amount", amount));

    /// <summary>
    /// Conditions that carry a flag such as doesNotHave can pass it straight on as isNegated.
    /// </summary>
    static string Has(string who, string thing, bool isNegated = false, int amount = 1) =>
        (isNegated ? "Phrases.State.Lacks" : "Phrases.State.Has").TranslatePhrase(("who", who), ("thing", thing), ("amount", amount));

    /// <summary>
    /// Counts characters on a side and makes them the subject: GreaterOrEqual and 2 are worded
    /// around two of that side, and the same 2 goes to the phrase as its amount. isNegated affects
    /// what they have, not the count, so it tells of characters without the thing.
    /// </summary>
    static string Have(ConditionComparison comparison, int amount, ConditionCharacterTeam team, string thing, bool isNegated = false) =>
        Has(comparison.Of(Some(team.Side(), amount)), thing, isNegated, amount);

    /// <summary>
    /// The comparison is applied to the counted side first, and the kind then narrows the result.
    /// Callers without a kind pass null on to Only, which has to accept it.
    /// </summary>
    static string Stand(ConditionComparison comparison, int amount, CharacterAbilityTargetType side, string place, string? kind = null) =>
        Stand(comparison.Of(Some(side, amount)).Only(kind), amount, place);

    /// <summary>
    /// Takes a finished subject, as for the target, which is a single character and needs no
    /// comparison.
    /// </summary>
    static string Stand(string who, int amount, string place) => "Phrases.State.Stands".TranslatePhrase(("who", who), ("place", place), ("amount", amount));
}

/*
 * Builds a localized noun phrase from a target selection strategy in two steps: Describe picks the
 * wording by the strategy's runtime type, then Narrow restricts that wording if the strategy has a
 * filter. Calls that share a TagsHolder depend on each other, because Describe leaves a note in
 * HasMetSeveral that a later strategy for earlier targets reads. The actions of an ability
 * therefore have to be described in their own order and with the same holder. A strategy, score or
 * filter type without an arm throws NotImplementedException, whereas DescribePlace falls back to a
 * general place.
 */
using Game.Battles.Conditions;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Wording.Abilities.NounPhrases;
using static Game.Wording.Abilities.PhraseGrammar;

namespace Game.Wording.Abilities;

/// Creates the phrases that name the targets of an ability in its description.
static class TargetPhrases
{
    /// <summary>
    /// Besides returning the phrase, this changes `tags`, so calling it twice or out of order can
    /// alter the wording of later actions.
    /// </summary>
    public static string Describe(this BattleAtomicActionTargetSelectionStrategy strategy, TagsHolder tags)
    {
        // These two are looked up first because several arms below reuse them, either alone or as
        // the first half of a longer phrase.
        var (target, self) = ("Phrases.Target.Single".TranslatePhrase(), "Phrases.Target.Self".TranslatePhrase());
        // Specific patterns have to stay above the general ones for the same type. For example, a
        // random strategy in range with amount 3 becomes "random" with Some(type, 3), while amount
        // 0 drops to the next arm and means all in range. Likewise, an area of size 1 that
        // includes the target gets the "around" phrase, but size 2 is put together from the target
        // and everybody within Tiles(2) of it.
        var whom = strategy switch
        {
            BattleAtomicActionTargetSelectionStrategySingle => target,
            BattleAtomicActionTargetSelectionStrategySelf => self,
            BattleAtomicActionTargetSelectionStrategyEarlierTargets => tags.HasMetSeveral ? "Phrases.Target.Same".TranslatePhrase() : target,
            BattleAtomicActionTargetSelectionStrategyOriginalPosition => "Phrases.Target.Start".TranslatePhrase(),
            BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase score => Measure(score).TranslatePhrase(("whom", One(score.affectedTargetType))),
            BattleAtomicActionTargetSelectionStrategyChain chain =>
                "Phrases.Target.Chain".TranslatePhrase(("first", target), ("whom", Some(chain.affectedTargetType, chain.chainSize))),
            BattleAtomicActionTargetSelectionStrategyRandom random => (random.allowSelf ? "Phrases.Target.RandomOrSelf" : "Phrases.Target.Random")
                .TranslatePhrase(("whom", Some(random.affectedTargetType, random.treatAsSingleTarget ? 1 : random.amount))),
            BattleAtomicActionTargetSelectionStrategyRandomTargetInRange { amount: > 0 } random =>
                "Phrases.Target.Random".TranslatePhrase(("whom", Some(random.affectedTargetType, random.amount))).At(InRange),
            BattleAtomicActionTargetSelectionStrategyRandomTargetInRange all => All(all.affectedTargetType).At(InRange),
            BattleAtomicActionTargetSelectionStrategyMass mass => All(mass.affectedTargetType),
            BattleAtomicActionTargetSelectionStrategyAdjacent
            {
                // The acting character is named separately only if allies or any characters are
                // affected. With another affected type, the strategy falls through to the plain
                // Adjacent arm below, which mentions just the others, even when shouldIncludeSelf
                // is true.
                shouldIncludeSelf: true, affectedTargetType: CharacterAbilityTargetType.Ally or CharacterAbilityTargetType.AnyCharacter,
            } => And(self, Everybody()),
            BattleAtomicActionTargetSelectionStrategyAoe { shouldIncludeTarget: true, aoeSize: 1 } around =>
                "Phrases.Target.Around".TranslatePhrase(("first", target), ("whom", All(around.affectedTargetType))),
            BattleAtomicActionTargetSelectionStrategyAoe { shouldIncludeTarget: true } or BattleAtomicActionTargetSelectionStrategyPiercingRange
                or BattleAtomicActionTargetSelectionStrategyLineToTarget or BattleAtomicActionTargetSelectionStrategyStraightLine => And(target, Everybody()),
            BattleAtomicActionTargetSelectionStrategyAdjacent or BattleAtomicActionTargetSelectionStrategyAllWithinRange
                or BattleAtomicActionTargetSelectionStrategyAoe => Everybody(),
            _ => throw new NotImplementedException($"{strategy.GetType().Name} has no words"),
        };
        // The flag is written after the switch has read it, so each action sees the state left by
        // the one before. Earlier targets leave it alone: after a mass action, two such actions in
        // a row both say "the same targets". Single, self and score strategies reset it to false;
        // the remaining ones set it to true, even a random choice of one character.
        if (strategy is not BattleAtomicActionTargetSelectionStrategyEarlierTargets)
            tags.HasMetSeveral = strategy is not (BattleAtomicActionTargetSelectionStrategySingle or BattleAtomicActionTargetSelectionStrategySelf
                or BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase);
        // The filter is applied last and to the whole phrase, including a part joined by And.
        // Without a filter, the phrase is returned unchanged.
        return strategy.targetSelectionFilter?.Narrow(whom, tags) ?? whom;

        // As a local function this runs just for the arms that call it. That matters because
        // AffectedTargetType can be null, and reading its Value would then throw; strategies that
        // reach this call need a type.
        string Everybody() => All(strategy.AffectedTargetType!.Value).At(strategy.DescribePlace());
    }

    /// Describes where an action has its effect, or where summoned characters appear.
    public static string DescribePlace(this BattleAtomicActionTargetSelectionStrategy strategy) => strategy switch
    {
        BattleAtomicActionTargetSelectionStrategyAdjacent { range: > 1 and var range } => "Phrases.Place.Within".TranslatePhrase(("tiles", Tiles(range))),
        BattleAtomicActionTargetSelectionStrategyAdjacent or BattleAtomicActionTargetSelectionStrategySelf => Nearby,
        BattleAtomicActionTargetSelectionStrategyAllWithinRange or BattleAtomicActionTargetSelectionStrategyRandomTargetInRange => InRange,
        BattleAtomicActionTargetSelectionStrategyAoe { aoeSize: > 1 and var size } => "Phrases.Place.NearTarget".TranslatePhrase(("tiles", Tiles(size))),
        BattleAtomicActionTargetSelectionStrategyAoe or BattleAtomicActionTargetSelectionStrategyEarlierTargets
            => "Phrases.Place.AroundTarget".TranslatePhrase(),
        BattleAtomicActionTargetSelectionStrategyPiercingRange piercing => "Phrases.Place.BehindTarget".TranslatePhrase(("tiles", Tiles(piercing.size))),
        BattleAtomicActionTargetSelectionStrategyLineToTarget => "Phrases.Place.Between".TranslatePhrase(),
        BattleAtomicActionTargetSelectionStrategyStraightLine line => $"Phrases.Place.{line.lineType}".TranslatePhrase(),
        BattleAtomicActionTargetSelectionStrategyMass or BattleAtomicActionTargetSelectionStrategyRandom => OnField,
        _ => "Phrases.Place.Chosen".TranslatePhrase(),
    };

    /// <summary>
    /// Returns a localization key, not a text. Describe translates it and fills in `whom` with one
    /// character of the affected type, so each of these phrases needs that placeholder.
    /// </summary>
    static string Measure(BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase strategy) => strategy switch
    {
        BattleAtomicActionTargetSelectionStrategyHighestAtkTarget => "Phrases.Target.MostAttack",
        BattleAtomicActionTargetSelectionStrategyHighestDefTarget => "Phrases.Target.MostDefense",
        BattleAtomicActionTargetSelectionStrategyHighestHpTarget => "Phrases.Target.Healthiest",
        BattleAtomicActionTargetSelectionStrategyHighestPowerRatingTarget => "Phrases.Target.MostPower",
        BattleAtomicActionTargetSelectionStrategyLowestAbsoluteHpTarget => "Phrases.Target.LeastHealth",
        BattleAtomicActionTargetSelectionStrategyLowestHpTarget => "Phrases.Target.MostWounded",
        BattleAtomicActionTargetSelectionStrategyLowestPowerRatingTarget => "Phrases.Target.LeastPower",
        BattleAtomicActionTargetSelectionStrategyNearestTarget => "Phrases.Target.Nearest",
        _ => throw new NotImplementedException($"{strategy.GetType().Name} has no words"),
    };

    /// <summary>
    /// Wraps `whom` in a restriction, either "only those that are" or "except those that are".
    /// `tags` is needed for the status filter, whose status is described with it.
    /// </summary>
    static string Narrow(this BattleAtomicActionTargetSelectionFilter filter, string whom, TagsHolder tags)
    {
        // The adjacency arm for Self must precede the general one, since it uses the short
        // "nearby" wording instead of naming the other character. A negated filter keeps the same
        // kind and just swaps Only for Except: a status filter with doesNotHave set goes through
        // Having and Being and ends as whom.Except(With(status)).
        return filter switch
        {
            BattleAtomicActionTargetSelectionFilterByClass by => whom.Only(Group(by.@class.Translate())),
            BattleAtomicActionTargetSelectionFilterByFaction by => whom.Only(Group(by.faction.Translate())),
            BattleAtomicActionTargetSelectionFilterByRole by => whom.Only(Group(GameConsts.InfoTooltips.PluralizeRole(by.role))),
            BattleAtomicActionTargetSelectionFilterByRoleCategory by => whom.Only(Group(by.roleCategory.Translate())),
            BattleAtomicActionTargetSelectionFilterByTypes by => whom.Only(by.types.Kind()),
            BattleAtomicActionTargetSelectionFilterHasMovementType moves => whom.Only($"Phrases.Kind.{moves.movementType}".TranslatePhrase()),
            BattleAtomicActionTargetSelectionFilterIsBigBoss => whom.Only("Phrases.Kind.BigBoss".TranslatePhrase()),
            BattleAtomicActionTargetSelectionFilterIsBoss => whom.Only(CharacterTypes.CharacterTypeBoss.Kind()),
            BattleAtomicActionTargetSelectionFilterIsMinion => whom.Only(CharacterTypes.CharacterTypeMinion.Kind()),
            BattleAtomicActionTargetSelectionFilterIsNotMinion => whom.Except(CharacterTypes.CharacterTypeMinion.Kind()),
            BattleAtomicActionTargetSelectionFilterIsNotObject => whom.Except(CharacterTypes.CharacterTypeDynamicBattleObject.Kind()),
            BattleAtomicActionTargetSelectionFilterIsReanimated => whom.Only("Phrases.Kind.Reanimated".TranslatePhrase()),
            BattleAtomicActionTargetSelectionFilterWereSummonedByThisHero => whom.Only("Phrases.Kind.OwnMinion".TranslatePhrase()),
            BattleAtomicActionTargetSelectionFilterTargetInRange range => whom.Only(range.isIn.Distance(range.range)),

            BattleAtomicActionTargetSelectionFilterHpIsLessThan less => whom.Only("Phrases.Kind.Below".TranslatePhrase(("thing", Health(less.hpPercentage)))),
            BattleAtomicActionTargetSelectionFilterHasBuffOrDebuff has => Having(has.statusEffectType.Thing(), has.doesNotHave),
            BattleAtomicActionTargetSelectionFilterHasShields has => Having(Shield, has.doesNotHave),
            BattleAtomicActionTargetSelectionFilterHasStatus has => Having(has.status.Thing(tags), has.doesNotHave),
            BattleAtomicActionTargetSelectionFilterIsAdjacentToCharacter { to: ConditionCharacterTeam.Self } adjacent =>
                adjacent.isNotAdjacent ? whom.Except(Nearby) : whom.Only(Nearby),
            BattleAtomicActionTargetSelectionFilterIsAdjacentToCharacter adjacent =>
                Being("Phrases.Kind.Beside".TranslatePhrase(("whom", Some(adjacent.to.Side(), 1).At(Nearby))), adjacent.isNotAdjacent),
            BattleAtomicActionTargetSelectionFilterTargetMovementAmount moves =>
                Having("Phrases.Thing.Movement".TranslatePhrase(("tiles", moves.comparison.Of(Tiles(moves.amount))))),
            _ => throw new NotImplementedException($"{filter.GetType().Name} has no words"),
        };

        // For filters about something the target has. The default suits the movement filter, which
        // has no negated form here.
        string Having(string thing, bool isNegated = false) => Being(With(thing), isNegated);
        // The one place where a negation flag is turned into Except or Only, for kinds that are
        // already complete phrases.
        string Being(string kind, bool isNegated) => isNegated ? whom.Except(kind) : whom.Only(kind);
    }
}

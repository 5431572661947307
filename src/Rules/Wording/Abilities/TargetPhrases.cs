using Game.Battles.Targets;
using Game.Characters.Abilities;
using static Game.Wording.GameConsts.AbilityDesc;

namespace Game.Wording.Abilities;

/// Whom an action meets, in words.
static class TargetPhrases
{
    public static string Describe(this BattleAtomicActionTargetSelectionStrategy strategy, TagsHolder tags)
    {
        var (one, many) = (Filter(false), Filter(true));
        return strategy switch
        {
            BattleAtomicActionTargetSelectionStrategySingle => TargetSelection.Single(one),
            BattleAtomicActionTargetSelectionStrategySelf => TargetSelection.Self(one),
            BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase score => TargetSelection.TargetByScoreDescription(Measure(score), one, score.affectedTargetType),
            BattleAtomicActionTargetSelectionStrategyChain chain => TargetSelection.Chain(chain.chainSize == 1 ? one : many, chain.affectedTargetType, chain.chainSize),
            BattleAtomicActionTargetSelectionStrategyAdjacent adjacent => TargetSelection.Adjacent(many, adjacent.affectedTargetType,
                adjacent is { shouldIncludeSelf: true, affectedTargetType: CharacterAbilityTargetType.Ally or CharacterAbilityTargetType.AnyCharacter }, adjacent.range),
            BattleAtomicActionTargetSelectionStrategyAllWithinRange all => TargetSelection.AllWithinRange(many, all.affectedTargetType),
            BattleAtomicActionTargetSelectionStrategyAoe around => TargetSelection.AOE(many, around.affectedTargetType, around.aoeSize, around.shouldIncludeTarget),
            BattleAtomicActionTargetSelectionStrategyMass mass => TargetSelection.Mass(many, mass.affectedTargetType, mass.shouldShuffleTargets),
            BattleAtomicActionTargetSelectionStrategyPiercingRange piercing => TargetSelection.PiercingRange(many, piercing.affectedTargetType, piercing.size),
            BattleAtomicActionTargetSelectionStrategyLineToTarget line => TargetSelection.LineToTarget(many, line.affectedTargetType),
            BattleAtomicActionTargetSelectionStrategyStraightLine line => TargetSelection.StraightLine(many, line.affectedTargetType, line.lineType),
            BattleAtomicActionTargetSelectionStrategyEarlierTargets => TargetSelection.PreviousTargetsInStep(many),
            BattleAtomicActionTargetSelectionStrategyRandom random => TargetSelection.Random(many, random.affectedTargetType, random.treatAsSingleTarget ? 1 : random.amount, random.allowSelf),
            BattleAtomicActionTargetSelectionStrategyRandomTargetInRange random => TargetSelection.RandomTargetInRangeDescription(random.affectedTargetType, random.amount),
            BattleAtomicActionTargetSelectionStrategyOriginalPosition => "starting position",
            _ => throw new NotImplementedException($"{strategy.GetType().Name} has no words"),
        };

        string? Filter(bool areMany) => strategy.targetSelectionFilter?.Describe(tags, areMany);
    }

    /// Where those appear who are called.
    public static string DescribePlace(this BattleAtomicActionTargetSelectionStrategy strategy) => strategy switch
    {
        BattleAtomicActionTargetSelectionStrategyAdjacent => TargetSelection.AdjacentClause,
        BattleAtomicActionTargetSelectionStrategyAllWithinRange => TargetSelection.AllWithinRangeClause,
        BattleAtomicActionTargetSelectionStrategyAoe around => TargetSelection.AOESpawn(around.aoeSize, around.shouldShuffleTargets),
        BattleAtomicActionTargetSelectionStrategyMass or BattleAtomicActionTargetSelectionStrategyRandom => TargetSelection.MassSpawn,
        BattleAtomicActionTargetSelectionStrategySelf => TargetSelection.SelfSpawn,
        BattleAtomicActionTargetSelectionStrategyStraightLine line => TargetSelection.StraightLineSpawn(line.lineType),
        BattleAtomicActionTargetSelectionStrategyPreviousTargetsInStep => TargetSelection.PreviousTargetsInStepSpawn,
        _ => TargetSelection.SingleSpawn,
    };

    static string Measure(BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase strategy) => strategy switch
    {
        BattleAtomicActionTargetSelectionStrategyHighestAtkTarget => "highest ATK",
        BattleAtomicActionTargetSelectionStrategyHighestDefTarget => "highest DEF",
        BattleAtomicActionTargetSelectionStrategyHighestHpTarget => "highest HP%",
        BattleAtomicActionTargetSelectionStrategyHighestPowerRatingTarget => "highest power rating",
        BattleAtomicActionTargetSelectionStrategyLowestAbsoluteHpTarget => "lowest absolute HP",
        BattleAtomicActionTargetSelectionStrategyLowestHpTarget => "lowest HP%",
        BattleAtomicActionTargetSelectionStrategyLowestPowerRatingTarget => "lowest power rating",
        BattleAtomicActionTargetSelectionStrategyNearestTarget => "nearest",
        _ => throw new NotImplementedException($"{strategy.GetType().Name} has no words"),
    };

    static string Describe(this BattleAtomicActionTargetSelectionFilter filter, TagsHolder tags, bool many) => filter switch
    {
        BattleAtomicActionTargetSelectionFilterByClass by => TargetSelectionFilter.ByClass(by.@class, many),
        BattleAtomicActionTargetSelectionFilterByFaction by => TargetSelectionFilter.ByFaction(by.faction, many),
        BattleAtomicActionTargetSelectionFilterByRole by => TargetSelectionFilter.ByRole(by.role, many),
        BattleAtomicActionTargetSelectionFilterByRoleCategory by => TargetSelectionFilter.ByRoleCategory(by.roleCategory, many),
        BattleAtomicActionTargetSelectionFilterByTypes by => TargetSelectionFilter.ByTypes(by.types, many),
        BattleAtomicActionTargetSelectionFilterHpIsLessThan less => TargetSelectionFilter.HpIsLessThan(less.hpPercentage, many),
        BattleAtomicActionTargetSelectionFilterHasBuffOrDebuff has => TargetSelectionFilter.HasBuffOrDebuff(has.statusEffectType, has.doesNotHave, many),
        BattleAtomicActionTargetSelectionFilterHasMovementType moves => TargetSelectionFilter.ByMovementType(moves.movementType, many),
        BattleAtomicActionTargetSelectionFilterHasShields has => TargetSelectionFilter.HasShields(has.doesNotHave, many),
        BattleAtomicActionTargetSelectionFilterHasStatus has => TargetSelectionFilter.HasStatus(tags.Status(has.status), many, has.doesNotHave),
        BattleAtomicActionTargetSelectionFilterIsAdjacentToCharacter adjacent => TargetSelectionFilter.IsAdjacentToCharacter(adjacent.isNotAdjacent, adjacent.to, many),
        BattleAtomicActionTargetSelectionFilterIsBigBoss => TargetSelectionFilter.IsBigBoss(many),
        BattleAtomicActionTargetSelectionFilterIsBoss => TargetSelectionFilter.IsBoss(many),
        BattleAtomicActionTargetSelectionFilterIsMinion => TargetSelectionFilter.IsMinion(many),
        BattleAtomicActionTargetSelectionFilterIsNotMinion => TargetSelectionFilter.IsNotMinion(many),
        BattleAtomicActionTargetSelectionFilterIsNotObject => TargetSelectionFilter.IsNotObject(many),
        BattleAtomicActionTargetSelectionFilterIsReanimated => TargetSelectionFilter.IsReanimated(many),
        BattleAtomicActionTargetSelectionFilterTargetInRange range => TargetSelectionFilter.TargetInRange(range.isIn, range.range, many),
        BattleAtomicActionTargetSelectionFilterTargetMovementAmount moves => TargetSelectionFilter.TargetMovementAmount(moves.comparison, moves.amount, many),
        BattleAtomicActionTargetSelectionFilterWereSummonedByThisHero => "were summoned by this hero",
        _ => throw new NotImplementedException($"{filter.GetType().Name} has no words"),
    };
}

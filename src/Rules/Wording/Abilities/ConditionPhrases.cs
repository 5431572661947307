using Game.Battles.Conditions;
using static Game.Wording.GameConsts.AbilityDesc;

namespace Game.Wording.Abilities;

/// What must be true first, in words.
static class ConditionPhrases
{
    public static string Describe(this BattleStepCondition condition, TagsHolder tags) => condition switch
    {
        BattleStepConditionBlockedHitDuringAction => "if an attack was blocked, ",
        BattleStepConditionEnemyDiedDuringAction => "if an enemy died, ",
        BattleStepConditionHadCriticalHit => "if a critical hit occurred, ",
        BattleStepConditionHasFullHealth => "if this actor has full health, ",
        BattleStepConditionHasRevivedAllyDuringAction => "if an ally was revived, ",
        BattleStepConditionLastAllyAlive => "if this is the only living ally, ",
        BattleStepConditionStrongAttackDuringAction => "If a strong attack using class advantage occurred, ",
        BattleStepConditionBattleTurnCount count => Condition.BattleTurnCount(count.happensIn, count.turns),
        BattleStepConditionChance chance => Condition.Chance(chance.chance),
        BattleStepConditionCharacterWasAttackedDuringAction attacked => Condition.CharacterWasAttackedDuringAction(attacked.team, attacked.wasNotAttacked),
        BattleStepConditionCharactersAliveInBattle alive => Condition.CharactersAliveInBattle(alive.amountOfCharacters, alive.has, alive.team, alive.type),
        BattleStepConditionCharactersHaveSpecificStatus have =>
            Condition.CharactersHaveSpecificStatus(have.amountOfCharacters, have.has, have.team, have.doesNotHave, tags.Status(have.status)),
        BattleStepConditionCharactersHaveStatusType have =>
            Condition.CharactersHaveStatusType(have.amountOfCharacters, have.has, have.team, have.doesNotHave, have.statusEffectType),
        BattleStepConditionCharactersOfFactionInBattle faction => Condition.CharactersOfFactionInBattle(faction.amountOfCharacters, faction.has, faction.team, faction.faction),
        BattleStepConditionHasBuffOrDebuff has => Condition.HasBuffOrDebuff(has.statusEffectType, has.doesNotHave),
        BattleStepConditionHasHealthPercentage has => Condition.CurrentHealth(has.healthIs, has.toPercent),
        BattleStepConditionHasShield has => Condition.HasShield(has.has, has.shieldAmount),
        BattleStepConditionHasStatus has => Condition.HasStatus(tags.Status(has.status), has.doesNotHave),
        BattleStepConditionIsAdjacent adjacent => Condition.IsAdjacent(adjacent.targetType, adjacent.isAdjacent),
        BattleStepConditionIsOnArenaDefendingTeam => Condition.IsInDisadvantage(),
        BattleStepConditionIsTargetOfClass target => Condition.IsTargetOfClass(target.@class),
        BattleStepConditionIsTargetOfType target => Condition.IsTargetOfType(target.type),
        BattleStepConditionMinionsInBattle minions => Condition.MinionsInBattle(minions.amount),
        BattleStepConditionStepsMovedDuringAction moved => Condition.StepsMovedDuringAction(moved.are, moved.steps),
        BattleStepConditionTargetHasShield has => Condition.TargetHasShield(has.doesNotHave),
        BattleStepConditionTargetHasStatus has => Condition.TargetHasStatus(tags.Status(has.status), has.doesNotHave),
        BattleStepConditionTargetInRange range => Condition.TargetInRange(range.isIn, range.range),
        BattleStepConditionTeamHaveHpPercentage have => Condition.TeamHaveHpPercentage(have.team, have.type, have.has, have.hpPercentage),
        BattleStepConditionWasBuffOrDebuffRemoved removed => Condition.WasBuffOrDebuffRemoved(removed.statusEffectType, removed.not),
        BattleStepConditionWasStatusRemoved removed => Condition.WasStatusRemoved(tags.Status(removed.status), removed.wasNotRemoved),
        BattleStepConditionXOrMoreCharactersHaveShields have =>
            $"if {GameConsts.AbilityDesc.TalentCondition.CharactersHaveShields(have.amountOfCharacters, have.has, have.team)}, ",
        BattleStepConditionXOrMoreCharactersOnField have => $"if {GameConsts.AbilityDesc.TalentCondition.EnemiesOnField(have.amountOfCharacters, have.has, have.team)}, ",
        _ => throw new NotImplementedException($"{condition.GetType().Name} has no words"),
    };

    public static string Describe(this Battles.Conditions.TalentCondition condition, TagsHolder tags) => condition switch
    {
        TalentConditionAdjacentToCharacters adjacent => GameConsts.AbilityDesc.TalentCondition.AdjacentToCharacters(adjacent.characterCount, adjacent.team, adjacent.has),
        TalentConditionCurrentHealth health => GameConsts.AbilityDesc.TalentCondition.CurrentHealth(health.healthIs, health.toPercent),
        TalentConditionDidNotAttackThisWave => "this hero made no attacks this round",
        TalentConditionHasIncreasedSkillRange => "this hero's skill range is increased",
        TalentConditionHasShield => "this hero has a shield",
        TalentConditionHasSpecificStatuses has => GameConsts.AbilityDesc.TalentCondition.HasSpecificStatuses(has.statuses.Select(tags.Status)),
        TalentConditionHasStatusType has => GameConsts.AbilityDesc.TalentCondition.HasStatusType(has.has, has.statusType),
        TalentConditionLastAllyAlive => "this is the only living ally",
        TalentConditionXOrMoreCharactersOnField have => GameConsts.AbilityDesc.TalentCondition.EnemiesOnField(have.amountOfCharacters, have.has, have.team),
        _ => throw new NotImplementedException($"{condition.GetType().Name} has no words"),
    };
}

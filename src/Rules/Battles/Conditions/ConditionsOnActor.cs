/*
 * Answers yes-or-no questions about the acting character, read from dto.Character: its health,
 * shields, statuses and neighbours. The init-only properties hold the settings, and the number
 * given to the base constructor becomes the power multiplier. The base class also decides what a
 * failed early check means: the health, shield and adjacency conditions then predict WillFail,
 * while the two status conditions predict Unknown, because the ability may still change statuses
 * before the step.
 */
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Conditions;

public sealed class BattleStepConditionHasFullHealth() : PredictableStepCondition(0.5f)
{
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) => dto.Character.IsFullyHealed;
}

public sealed class BattleStepConditionHasHealthPercentage() : PredictableStepCondition(0.5f)
{
    [AllowedRange(0, 100)] public int toPercent { get; init; }
    public TalentConditionCurrentHealth.HealthComparison healthIs { get; init; }

    /// <summary>
    /// Shares its comparison with the talent condition, so both treat the limit as inclusive.
    /// </summary>
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) => TalentConditionCurrentHealth.IsHealth(dto.Character, healthIs, toPercent);
}

/// True if the actor has at least this many shields, or any if no amount is set.
public sealed class BattleStepConditionHasShield() : PredictableStepCondition(0.6f)
{
    public ConditionComparison has { get; init; }
    public int shieldAmount { get; init; }

    /// <summary>
    /// Zero shields fail before the comparison runs, so even a comparison that 0 would satisfy is
    /// false for an unshielded actor.
    /// </summary>
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) =>
        dto.Character.CurrShields is not 0 and var shields && (shieldAmount == 0 || has.Holds(shields, shieldAmount));
}

public sealed class BattleStepConditionHasStatus() : ActionDependentStepCondition(0.33f)
{
    public required CharacterStatusBaseData status { get; init; }
    public bool doesNotHave { get; init; }

    /// <summary>
    /// The inequality flips the answer when doesNotHave is set: status present and doesNotHave true
    /// gives true != true, so false.
    /// </summary>
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) => dto.Character.ContextData.HasStatusOrOvershadowingStatus(status) != doesNotHave;
}

public sealed class BattleStepConditionHasBuffOrDebuff() : ActionDependentStepCondition(0.6f)
{
    public StatusEffectType statusEffectType { get; init; }
    public bool doesNotHave { get; init; }

    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) => dto.Character.ContextData.HasStatusByType(statusEffectType) != doesNotHave;
}

public sealed class BattleStepConditionIsAdjacent() : PredictableStepCondition(0.6f)
{
    public bool isAdjacent { get; init; } = true;
    public CharacterAbilityTargetType targetType { get; init; }

    /// <summary>
    /// The first matching neighbour settles the result. With isAdjacent false, one match fails the
    /// condition, and an actor without matching neighbours passes.
    /// </summary>
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto)
    {
        var map = dto.Utils.BattleMapManager;
        foreach (var tile in map.GetNeighbours(dto.Character))
            if (MatchesTargetType(dto, map.GetCharacterOnTile(map.Area.PositionOf(tile)))) return isAdjacent;
        return !isAdjacent;
    }

    /// <summary>
    /// The last arm serves Ally and the target types not listed above: Ally needs a neighbour of
    /// the same team, the others one of a different team.
    /// </summary>
    bool MatchesTargetType(CharacterAbilityExecutionDTO dto, ICharacter? neighbour) => targetType switch
    {
        CharacterAbilityTargetType.EmptyTile => neighbour == null,
        CharacterAbilityTargetType.AnyCharacter => neighbour != null,
        CharacterAbilityTargetType.Object => neighbour?.Type == CharacterTypes.CharacterTypeDynamicBattleObject,
        _ => neighbour != null && dto.Utils.BattleState.IsSameTeam(dto.Character, neighbour) == (targetType == CharacterAbilityTargetType.Ally),
    };
}

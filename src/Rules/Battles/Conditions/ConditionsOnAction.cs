using Game.Battles.Deltas;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Conditions;

public sealed class BattleStepConditionBlockedHitDuringAction() : ActionDependentStepCondition(0.25f)
{
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) => dto.Utils.DeltaManager.Delta.CharactersBlockedAttacks is { Count: > 0 };
}

/// True if this action, or the one that triggered it, had a critical hit. The number scales the calculated power of abilities with this condition.
public sealed class BattleStepConditionHadCriticalHit() : DuringActionStepCondition(0.6f)
{
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) =>
        dto.Utils.DeltaManager.Delta.HadCriticalHit || dto.BattleActionOption.cause?.HadCriticalHit == true;
}

public sealed class BattleStepConditionEnemyDiedDuringAction() : DuringActionStepCondition(0.33f)
{
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) =>
        dto.Utils.DeltaManager.Delta.DeadCharacters?.Exists(dead => !dto.Utils.BattleState.IsSameTeam(dto.Character, dead)) == true;
}

/// True if an ally was revived during the action, including the actor himself. The number scales the calculated power of abilities with this condition.
public sealed class BattleStepConditionHasRevivedAllyDuringAction() : PredictableStepCondition(0.33f)
{
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) =>
        dto.Utils.DeltaManager.Delta.RevivedCharacters?.Exists(revived => dto.Utils.BattleState.IsSameTeam(dto.Character, revived)) == true;

    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) =>
        dto.PredictionDelta.guaranteedRevives > 0 ? StepPredictionResult.WillPass
        : dto.PredictionDelta.possibleRevives > 0 ? StepPredictionResult.Unknown
        : StepPredictionResult.WillFail;
}

/// True if the character was attacked during the action. With wasNotAttacked, true only if nobody was attacked.
public sealed class BattleStepConditionCharacterWasAttackedDuringAction() : DuringActionStepCondition(0.5f)
{
    public ConditionCharacterTeam team { get; init; }
    public bool wasNotAttacked { get; init; }

    public override bool CheckCondition(CharacterAbilityExecutionDTO dto)
    {
        if (dto.Utils.DeltaManager.Delta.TargetsAttacked is not { Count: > 0 } attacks) return wasNotAttacked;
        if (wasNotAttacked) return false;
        foreach (var attack in attacks.Keys)
            if (attack.target == dto.Character
                ? team != ConditionCharacterTeam.Enemy : team.DoCharactersFit(dto.Utils.BattleState, dto.Character, attack.target)) return true;
        return false;
    }
}

/// True if the action had an attack with class advantage. The number scales the calculated power of abilities with this condition.
public sealed class BattleStepConditionStrongAttackDuringAction() : DuringActionStepCondition(0.25f)
{
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto)
    {
        if (dto.Utils.DeltaManager.Delta.TargetsAttacked is not { } attacks) return false;
        foreach (var attack in attacks.Keys) if (dto.Character.ClassId.RelationTo(attack.target.ClassId) == CharacterClassRelation.Advantage) return true;
        return false;
    }
}

/// Compares the number of steps that the actor has moved with a fixed number. Counts the steps during this action and during the action that triggered it.
public sealed class BattleStepConditionStepsMovedDuringAction : BattleStepCondition
{
    public ConditionComparison are { get; init; }
    public int steps { get; init; }

    public override float PowerMultiplier => 0.5f;

    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) =>
        are.Holds(CountSteps(dto.Utils.DeltaManager.Delta, dto.Character) + CountSteps(dto.BattleActionOption.cause, dto.Character), steps);

    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) =>
        are.Holds(dto.PredictionDelta.minStepsTaken, steps) ? StepPredictionResult.WillPass
        : are.Holds(dto.PredictionDelta.maxStepsTaken, steps) ? StepPredictionResult.Unknown
        : StepPredictionResult.WillFail;

    static int CountSteps(BattleEngineDelta? action, ICharacter character) => action?.CharacterStepsMoved?.GetValueOrDefault(character) ?? 0;
}

public sealed class BattleStepConditionWasBuffOrDebuffRemoved() : DuringActionStepCondition(0.1f)
{
    public StatusEffectType statusEffectType { get; init; }
    public bool not { get; init; }

    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) =>
        dto.Utils.DeltaManager.Delta.StatusesRemoved?.Values.Any(removed => removed.Exists(status => status.EffectType == statusEffectType)) == true != not;
}

public sealed class BattleStepConditionWasStatusRemoved() : DuringActionStepCondition(0.1f)
{
    public required CharacterStatusBaseData status { get; init; }
    public bool wasNotRemoved { get; init; }

    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) =>
        dto.Utils.DeltaManager.Delta.StatusesRemoved?.Values
            .Any(removed => removed.Exists(other => other.DisplayName == status.DisplayName)) == true != wasNotRemoved;
}

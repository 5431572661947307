using Game.Battles.Execution;

namespace Game.Battles.Conditions;

/// Base class of conditions for the steps of abilities that can be checked before the step is executed, since they depend on the current state only.
/// `powerMultiplier` reduces the rated power of abilities with this condition.
public abstract class PredictableStepCondition(float powerMultiplier) : BattleStepCondition
{
    public override float PowerMultiplier => powerMultiplier;
    public override bool DependsOnActorTile => false;

    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) =>
        CheckCondition(dto) ? StepPredictionResult.WillPass : StepPredictionResult.WillFail;
}

/// Base class of conditions that the action itself can fulfil.
public abstract class ActionDependentStepCondition(float powerMultiplier) : PredictableStepCondition(powerMultiplier)
{
    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) =>
        CheckCondition(dto) ? StepPredictionResult.WillPass : StepPredictionResult.Unknown;
}

/// Base class of conditions that can't be checked before the action.
public abstract class DuringActionStepCondition(float powerMultiplier) : PredictableStepCondition(powerMultiplier)
{
    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) => StepPredictionResult.Unknown;
}

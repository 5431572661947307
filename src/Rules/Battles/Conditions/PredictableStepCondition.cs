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

/// Base class of conditions that an ability may itself fulfil before they are checked. If they aren't met yet, the result can't be predicted.
public abstract class ActionDependentStepCondition(float powerMultiplier) : PredictableStepCondition(powerMultiplier)
{
    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) =>
        CheckCondition(dto) ? StepPredictionResult.WillPass : StepPredictionResult.Unknown;
}

/// Base class of conditions in abilities that can only be checked while the action is executed, for example whether it had a critical hit.
public abstract class DuringActionStepCondition(float powerMultiplier) : PredictableStepCondition(powerMultiplier)
{
    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) => StepPredictionResult.Unknown;
}

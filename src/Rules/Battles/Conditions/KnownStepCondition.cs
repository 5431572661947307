using Game.Battles.Execution;

namespace Game.Battles.Conditions;

/// A condition that can be looked up before the action: it asks how things stand, not what the action does.
public abstract class KnownStepCondition(float powerMultiplier) : BattleStepCondition
{
    public override float PowerMultiplier => powerMultiplier;
    public override bool DependsOnActorTile => false;

    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) =>
        CheckCondition(dto) ? StepPredictionResult.WillPass : StepPredictionResult.WillFail;
}

/// The action itself may still make it true.
public abstract class HopefulStepCondition(float powerMultiplier) : KnownStepCondition(powerMultiplier)
{
    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) =>
        CheckCondition(dto) ? StepPredictionResult.WillPass : StepPredictionResult.Unknown;
}

/// Only the action can tell.
public abstract class UnknownStepCondition(float powerMultiplier) : KnownStepCondition(powerMultiplier)
{
    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) => StepPredictionResult.Unknown;
}

using Game.Battles.Execution;

namespace Game.Battles.Conditions;

/// A condition that can be looked up before the action: it asks how things stand, not what the action does.
public abstract class PredictableStepCondition(float powerMultiplier) : BattleStepCondition
{
    public override float PowerMultiplier => powerMultiplier;
    public override bool DependsOnActorTile => false;

    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) =>
        CheckCondition(dto) ? StepPredictionResult.WillPass : StepPredictionResult.WillFail;
}

/// A condition that isn't true yet, but that the action itself may make true.
public abstract class AchievableStepCondition(float powerMultiplier) : PredictableStepCondition(powerMultiplier)
{
    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) =>
        CheckCondition(dto) ? StepPredictionResult.WillPass : StepPredictionResult.Unknown;
}

/// A condition that only the action can decide.
public abstract class UnpredictableStepCondition(float powerMultiplier) : PredictableStepCondition(powerMultiplier)
{
    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) => StepPredictionResult.Unknown;
}

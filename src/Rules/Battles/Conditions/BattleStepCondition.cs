using Game.Battles.Execution;

namespace Game.Battles.Conditions;

/// A condition for executing a step of an ability.
public abstract class BattleStepCondition
{
    /// The factor by which this condition reduces the rated power of an ability.
    public abstract float PowerMultiplier { get; }

    /// True if the condition's result can depend on the tile on which the actor stands.
    public virtual bool DependsOnActorTile => true;

    public abstract bool CheckCondition(CharacterAbilityExecutionDTO dto);
    public abstract StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto);
}

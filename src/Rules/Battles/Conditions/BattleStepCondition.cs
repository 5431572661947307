using Game.Battles.Execution;

namespace Game.Battles.Conditions;

/// A condition for executing a step of an ability.
public abstract class BattleStepCondition
{
    /// The factor by which the rated power of an ability's step is multiplied if the step has this condition, since it isn't always executed then.
    public abstract float PowerMultiplier { get; }

    /// True if the condition's result can depend on the tile on which the actor stands.
    public virtual bool DependsOnActorTile => true;

    public abstract bool CheckCondition(CharacterAbilityExecutionDTO dto);
    public abstract StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto);
}

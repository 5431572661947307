using Game.Battles.Execution;

namespace Game.Battles.Conditions;

/// What must hold for a step of an ability to be taken.
public abstract class BattleStepCondition
{
    /// How much of an ability's worth is left by this condition.
    public abstract float PowerMultiplier { get; }

    /// Whether the answer may change with the tile from which the actor acts.
    public virtual bool DependsOnActorTile => true;

    public abstract bool CheckCondition(CharacterAbilityExecutionDTO dto);
    public abstract StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto);
}

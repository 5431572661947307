using Game.Battles.Automation;
using Game.Battles.Execution;

namespace Game.Battles.Actions;

/// Stores the targets of an ability's current step, so that its later steps can affect the same ones.
public sealed class BattleAtomicActionSaveLastTargetsInStep : BattleAtomicAction
{
    public override bool DependsOnActorTile => false;

    public override ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        dto.SavePreviousTargetsInStep();
        return default;
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed)
        => dto.SavePreviousTargetsInStep();
}

using Game.Battles.Automation;
using Game.Battles.Execution;

namespace Game.Battles.Actions.Arrivals;

/// In a portal battle, removes the portal from the board after all enemies have come out of it.
public sealed class BattleAtomicActionPortalDisappear : BattleAtomicAction
{
    public override bool DependsOnActorTile => false;

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        if (!dto.Utils.PortalSummonsManager.DidFinishSpawning(dto.Utils.BattleState.TurnsTaken)) return;
        await dto.Utils.BattleMapVisuals.AnimateCharacterDeath(dto.Character, cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
        dto.Utils.AtomicActionUtils.RemoveCharacter(dto.Character);
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed) { }
}

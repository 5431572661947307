using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Actions;

/// Moves the actor to the selected tile.
public sealed class BattleAtomicActionMove : BattleAtomicAction
{
    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        var (actor, goal) = (dto.Character, dto.BattleActionOption.targetPosition);
        if (!actor.IsAlive || !dto.Utils.BattleMapManager.HasRoom(actor, goal)) return;
        var path = FindPath(dto);
        await dto.Utils.BattleMapVisuals.MoveCharacter(actor, actor.MovementType, goal, path, cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
        dto.Utils.BattleMapManager.SetCharacterPosition(actor, goal);
        dto.Utils.DeltaManager.Delta.ReportCharacterMoved(actor, path?.Count);
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed)
    {
        if (FindPath(dto) is { } path) dto.PredictionDelta.ReportActorMove(path.Count, dto.BattleActionOption.targetPosition, isActionGuaranteed);
    }

    /// The actor's path to the tile that was selected as the ability's target. Null if he can't reach it. Uses the path that was already computed when
    /// choosing the target, if there is one.
    static IReadOnlyList<GridPosition>? FindPath(CharacterAbilityExecutionDTO dto)
    {
        if (dto.BattleActionOption.path is { Count: > 0 } known) return known;
        var (map, actor, path) = (dto.Utils.BattleMapManager, dto.Character, dto.PathBuffer);
        var distance = map.GetMovementPath(actor, map.GetCharacterPositions(actor).Origin, dto.BattleActionOption.targetPosition, actor.MovementType, false,
            MovementStoppingTilesEffects.Stop, path: path);
        return distance == null ? null : path;
    }
}

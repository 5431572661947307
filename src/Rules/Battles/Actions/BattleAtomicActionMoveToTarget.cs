using Game.Battles.Automation;
using Game.Battles.Map;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions;

/// The actor goes up to the first target that it can reach, or onto the first empty tile.
public sealed class BattleAtomicActionMoveToTarget : BattleAtomicAction, ITargetSelectionStrategyHolder
{
    public required BattleAtomicActionTargetSelectionStrategy targetSelectionStrategy { get; init; }

    public BattleAtomicActionTargetSelectionStrategy TargetSelectionStrategy => targetSelectionStrategy;
    bool AimsAtEmptyTiles => targetSelectionStrategy.AffectedTargetType == CharacterAbilityTargetType.EmptyTile;

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.5f;

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        var actor = dto.Character;
        if (!actor.IsAlive) return;
        targetSelectionStrategy.SelectTargets(dto, dto.Targets, IsTargetRelevant);
        if (FindPath(dto, _ => true) is not [.., var goal] path) return;

        await dto.Utils.BattleMapVisuals.MoveCharacter(actor, actor.MovementType, goal, path, cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
        dto.Utils.BattleMapManager.SetCharacterPosition(actor, goal);
        dto.Utils.DeltaManager.Delta.ReportCharacterMoved(actor, path.Count);
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed)
    {
        targetSelectionStrategy.SelectPredictionTargets(dto, dto.Targets, IsTargetRelevant);
        var target = dto.Utils.BattleMapManager.GetCharacterOnTile(dto.BattleActionOption.targetPosition);
        var path = FindPath(dto, position => position == dto.BattleActionOption.targetPosition)
            ?? (target is { IsBigCharacter: true } ? FindPath(dto, position => dto.Utils.BattleMapManager.GetCharacterOnTile(position) == target) : null);
        if (path == null) return;

        if (target != null)
            result.GetOrCreateTargetResult(target).AddScore(dto.Character, AutomationSchemaFactorType.MoveToTarget, isActionGuaranteed, ActionPredictionScoreConsts.MovementMultiplier);
        dto.PredictionDelta.ReportActorMove(path.Count, isActionGuaranteed);
    }

    /// Null when nobody can be reached, or when the actor already stands there. Whoever was chosen is remembered for later actions.
    List<GridPosition>? FindPath(CharacterAbilityExecutionDTO dto, Predicate<GridPosition> isWanted)
    {
        var (actor, map) = (dto.Character, dto.Utils.BattleMapManager);
        dto.ClearPreviousTargets(true, true);
        if (AimsAtEmptyTiles && !actor.CanMove) return null;

        var path = new List<GridPosition>();
        foreach (var tile in dto.Targets)
        {
            if (!isWanted(tile.Position)) continue;
            var target = map.GetCharacterOnTile(tile.Position);
            if (AimsAtEmptyTiles)
            {
                if (tile.TileConfig.doesBlockSpawning || target != null) continue;
                map.GetMovementPath(actor, map.GetCharacterPositions(actor).Origin, tile.Position, actor.MovementType, false, MovementStoppingTilesEffects.Stop, path: path);
                if (path.Count == 0) continue;
            }
            else
            {
                if (target == null || map.GetShortestPathToTarget(actor, target, path) == null) continue;
                path.RemoveAt(path.Count - 1);
                if (!actor.CanMove && path.Count > 0) continue;
            }
            if (path.Count > 0 && !map.HasRoom(actor, path[^1])) continue;
            dto.AddPreviousTarget(tile);
            return path.Count > 0 ? path : null;
        }
        return null;
    }

    bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => AimsAtEmptyTiles
        ? potentialTarget == null
        : potentialTarget is { IsAlive: true, IsInteractable: true, HasUntargetableModifier: false };
}

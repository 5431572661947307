/*
 * Brings the actor to a target before the ability goes on. Execute and PredictResult both fill
 * dto.Targets through the strategy and let CalcBestPathToBestTarget choose the first usable one.
 * Execute then animates the path and updates the map, while PredictResult only reports the
 * expected move. The path lives in the shared dto.PathBuffer, so it has to be used before anything
 * else fills that buffer.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Actions;

/// Moves the actor next to the first target that he can reach. If the targets are empty tiles, moves him onto the first one that he can reach.
public sealed class BattleAtomicActionMoveToTarget : BattleAtomicAction, ITargetSelectionStrategyHolder
{
    static readonly IsTargetRelevant isEmpty = static (_, potentialTarget) => potentialTarget == null;

    public required BattleAtomicActionTargetSelectionStrategy targetSelectionStrategy { get; init; }

    public BattleAtomicActionTargetSelectionStrategy TargetSelectionStrategy => targetSelectionStrategy;
    bool AimsAtEmptyTiles => targetSelectionStrategy.AffectedTargetType == CharacterAbilityTargetType.EmptyTile;
    /// <summary>
    /// The usual CanBeTargeted check is replaced for empty tiles, which are passed to the filter as
    /// null.
    /// </summary>
    IsTargetRelevant IsRelevant => AimsAtEmptyTiles ? isEmpty : CanBeTargeted;

    public override bool DependsOnActorTile => targetSelectionStrategy.DependsOnActorTile;

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.5f;

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        var actor = dto.Character;
        if (!actor.IsAlive) return;
        targetSelectionStrategy.SelectTargets(dto, dto.Targets, IsRelevant);
        // The pattern fails for null as well as for an empty path, and takes the last point as the
        // goal.
        if (CalcBestPathToBestTarget(dto, isPredicted: false) is not [.., var goal] path) return;

        await dto.Utils.BattleMapVisuals.MoveCharacter(actor, actor.MovementType, goal, path, cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
        // Set only after the animation and the cancellation check, so that a cancelled move
        // doesn't change the map.
        dto.Utils.BattleMapManager.SetCharacterPosition(actor, goal);
        dto.Utils.DeltaManager.Delta.ReportCharacterMoved(actor, path.Count);
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed)
    {
        targetSelectionStrategy.SelectPredictionTargets(dto, dto.Targets, IsRelevant);
        var target = dto.Utils.BattleMapManager.GetCharacterOnTile(dto.BattleActionOption.targetPosition);
        if (CalcBestPathToBestTarget(dto, isPredicted: true) is not [.., var goal] path) return;

        if (target != null)
            result.GetOrCreateTargetResult(target)
                .AddScore(dto.Character, AutomationSchemaFactorType.MoveToTarget, isActionGuaranteed, ActionPredictionScoreConsts.MovementMultiplier);
        dto.PredictionDelta.ReportActorMove(path.Count, goal, isActionGuaranteed);
    }

    /// The path to the best target. Null if none can be reached, or if the actor is already there. The target is stored for later actions. With
    /// `isPredicted`, only the target that is currently selected for the ability is considered.
    List<GridPosition>? CalcBestPathToBestTarget(CharacterAbilityExecutionDTO dto, bool isPredicted)
    {
        var (actor, map) = (dto.Character, dto.Utils.BattleMapManager);
        // Comes before every return, so that later actions don't pick up targets of an earlier
        // action if this one finds none.
        dto.ClearPreviousTargets(true, true);
        // An actor who can't move may still use a character he already stands next to, but never
        // an empty tile.
        if (AimsAtEmptyTiles && !actor.CanMove) return null;

        var (path, start, aim) = (dto.PathBuffer, dto.ActorPositions.Origin, dto.BattleActionOption.targetPosition);
        foreach (var tile in dto.Targets)
        {
            var target = map.GetCharacterOnTile(tile.Position);
            // Besides the aimed tile itself, another tile passes if the same character covers
            // both, as big characters can. The null check keeps two empty tiles from being taken
            // for the same target.
            if (isPredicted && tile.Position != aim && (target == null || target != map.GetCharacterOnTile(aim))) continue;
            if (AimsAtEmptyTiles)
            {
                if (tile.TileConfig.doesBlockSpawning || target != null) continue;
                map.GetMovementPath(actor, start, tile.Position, actor.MovementType, false, MovementStoppingTilesEffects.Stop, path: path);
                if (path.Count == 0) continue;
            }
            else
            {
                if (target == null || map.GetShortestPathToTarget(actor, target, path, start) == null) continue;
                // The last point belongs to the target, so it is dropped to stop beside him. A
                // path of 4 points leaves 3 to walk, a path of 1 leaves none because the actor is
                // already adjacent.
                path.RemoveAt(path.Count - 1);
                if (!actor.CanMove && path.Count > 0) continue;
            }
            // Finding a path isn't enough: the actor's whole body must fit at its end. Otherwise
            // the next target is tried.
            if (path.Count > 0 && !map.HasRoom(actor, path[^1])) continue;
            // The target is remembered even if no step is needed, so later actions can affect it
            // although null is returned.
            dto.AddPreviousTarget(tile);
            return path.Count > 0 ? path : null;
        }
        return null;
    }
}

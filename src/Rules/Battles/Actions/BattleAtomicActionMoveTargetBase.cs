/*
 * Moves each target to the tile that the subclass computes in GetMoveTargetPosition. That method
 * serves twice: during selection to reject targets that can't be moved, and again during execution
 * to get the actual goal. ActionType tells the battle's delta which kind of move took place.
 */
using Game.Battles.Atomics;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions;

/// Base class of actions that move the target to another tile.
public abstract class BattleAtomicActionMoveTargetBase : BattleAtomicActionTargeted
{
    protected abstract ConditionActionPushOrPull ActionType { get; }
    protected abstract GridPosition? GetMoveTargetPosition(CharacterAbilityExecutionDTO dto, ICharacter target);

    /// <summary>
    /// The goal is computed from the actor's position, so the outcome changes with the tile he acts
    /// from.
    /// </summary>
    public override bool DependsOnActorTile => true;
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.25f;

    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget is { IsStationary: false } target && GetMoveTargetPosition(dto, target) != null;

    protected override async ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, CancellationToken cancellationToken)
    {
        var map = dto.Utils.BattleMapManager;
        // The goal is computed anew, because moving an earlier target can block or free tiles
        // after the selection.
        if (!dto.Character.IsAlive || map.GetCharacterOnTile(targetTileData.Position) is not { IsAlive: true } target
            || GetMoveTargetPosition(dto, target) is not { } goal || map.GetTileData(goal) is not { } newTile) return;

        // Replaces the remembered tile with the new one, so that later actions of the ability look
        // for the target where it ends up.
        dto.UpdatePreviousTarget(targetTileData, newTile);
        await dto.Utils.BattleMapVisuals.MoveCharacter(target, target.MovementType, goal, [goal], cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
        // The map changes only after the animation and the cancellation check, so a cancelled move
        // leaves the target on its old tile.
        map.SetCharacterPosition(target, goal);
        dto.Utils.DeltaManager.Delta.ReportCharacterMoved(target, 1, ActionType);
    }

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        // Adds a flat score and moves nobody. Whether a goal exists was already checked when the
        // target was selected.
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is { } target)
            result.GetOrCreateTargetResult(target)
                .AddScore(dto.Character, AutomationSchemaFactorType.MoveTarget, isActionGuaranteed, ActionPredictionScoreConsts.MovementMultiplier);
    }
}

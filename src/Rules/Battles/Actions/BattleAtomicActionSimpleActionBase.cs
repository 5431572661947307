/*
 * Reduces an action to two steps for its subclasses: one that changes a character and one that
 * scores the change. The class looks up the character on each target tile and skips tiles without
 * one.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Actions;

/// Base class of actions that affect each living target immediately.
public abstract class BattleAtomicActionSimpleActionBase : BattleAtomicActionTargeted
{
    protected abstract void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target);
    protected abstract void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed);

    /// <summary>
    /// Completes at once, so targets of these actions show no reaction unless a subclass overrides
    /// this.
    /// </summary>
    protected override ValueTask AnimateSingleTargetReaction(CharacterAbilityExecutionDTO dto, ICharacter target, CancellationToken cancellationToken)
        => default;

    protected override ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto, BattleMapTileData targetTileData, CancellationToken cancellationToken)
    {
        // Checked at the moment of the effect, since a target may have died after it was selected.
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is { IsAlive: true } target) PerformActionOnTarget(dto, target);
        return default;
    }

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        // The result is shared by all actions predicted for this target, so their scores add up.
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is { } target)
            UpdateSingleTargetPredictionResult(dto, target, result.GetOrCreateTargetResult(target), isActionGuaranteed);
    }
}

/*
 * Removes each selected character from the battle through KillCharacter, whatever health it has
 * left. The base class selects the targets and calls ExecuteSingleTarget for each, or
 * PredictSingleTargetResult when the automation only weighs the action.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Actions;

/// Kills the targets, even if they are protected from death. Doesn't affect guild bosses.
public sealed class BattleAtomicActionKill : BattleAtomicActionTargeted
{
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget != dto.Utils.BattleState.BossCharacter;
    /// <summary>
    /// Repeats the full check between hits, so a target that no longer qualifies drops out of the
    /// remaining ones.
    /// </summary>
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
        => IsTargetRelevant(dto, potentialTarget);

    protected override async ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, CancellationToken cancellationToken)
    {
        // The target is looked up again by its tile, because effects on earlier targets may have
        // changed who stands there or is alive.
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { IsAlive: true } target) return;
        await OnAbilityAnimation(AnimationType.PerTarget, dto, targetTileData.Position, cancellationToken);
        await OnTargetAnimation(AnimationType.PerTarget, dto, target, cancellationToken);
        await dto.Utils.AtomicActionUtils.KillCharacter(dto, target, dto.Character, cancellationToken);
    }

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { IsAlive: true } target) return;
        var targetResult = result.GetOrCreateTargetResult(target);
        // The larger possible loss always includes the whole current health, the smaller one only
        // if the action is certain. With 80 health, an uncertain kill changes maxHealthDelta by
        // -80 and leaves minHealthDelta alone.
        targetResult.maxHealthDelta -= target.CurrHealth;
        if (isActionGuaranteed) targetResult.minHealthDelta -= target.CurrHealth;
        // Both flags are only ever switched on here, so results of earlier actions on the same
        // target are kept.
        targetResult.isGuaranteedKill |= isActionGuaranteed;
        targetResult.isMaybeKill |= !isActionGuaranteed;
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.Kill, isActionGuaranteed, ActionPredictionScoreConsts.KillScore(target));
    }
}

/*
 * Removes shields from characters on the target tiles, up to a limit that the derived class sets
 * through MaxShieldsToDestroy. GetShieldsToDestroy lowers that limit to what the target has, and
 * both execution and prediction use it. Execution passes the result to Destroy, which a derived
 * class can override to do more with the lost shields.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Actions.Shields;

public abstract class BattleAtomicActionDestroyShieldsBase : BattleAtomicActionTargeted
{
    protected abstract int MaxShieldsToDestroy(ICharacter target);

    /// <summary>
    /// With 2 shields left and a limit of 5 the result is 2, so no more is taken than is there.
    /// </summary>
    protected int GetShieldsToDestroy(ICharacter target) => Math.Min(target.CurrShields, MaxShieldsToDestroy(target));

    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget!.CurrShields > 0;

    protected override ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto, BattleMapTileData targetTileData, CancellationToken cancellationToken)
    {
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is { } target && GetShieldsToDestroy(target) is > 0 and var shields)
            Destroy(dto, target, shields);
        return default;
    }

    /// <summary>
    /// ExecuteSingleTarget calls this only with a count above 0; the minus sign turns it into a
    /// loss.
    /// </summary>
    protected virtual void Destroy(CharacterAbilityExecutionDTO dto, ICharacter target, int shields) =>
        dto.Utils.AtomicActionUtils.ChangeCharacterShields(dto, dto.Character, target, -shields);

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { } target) return;
        // A target without shields still gets an entry, with a change and a score of 0.
        var (targetResult, shields) = (result.GetOrCreateTargetResult(target), GetShieldsToDestroy(target));
        if (isActionGuaranteed) targetResult.shieldDelta -= shields;
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.DestroyShield, isActionGuaranteed, shields * target.MaxHealth);
    }
}

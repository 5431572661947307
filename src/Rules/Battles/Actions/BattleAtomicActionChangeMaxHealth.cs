/*
 * Raises or lowers the maximum health of targets and scores that change for automation.
 * ExecuteSingleTarget shows the change before applying it, and PredictSingleTargetResult rates it
 * without touching the predicted health. Both rely on CalculateChange for the amount.
 */
using Game.Battles.Atomics;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;

namespace Game.Battles.Actions;

/// Changes the targets' maximum health until the end of the battle.
public sealed class BattleAtomicActionChangeMaxHealth : BattleAtomicActionTargeted
{
    const float ATTACK_TO_HEAL = 3.3f;

    public AbilityBaseHealthValue baseHealthValue { get; init; } = AbilityBaseHealthValue.TargetMaxHealth;
    /// <summary>
    /// Positive raises the maximum, negative lowers it. The default of 0 adds nothing to the
    /// ability's power.
    /// </summary>
    [AllowedRange(-10, 10)] public float healthMultiplier { get; init; }

    /// <summary>
    /// The sign is reversed, so lowering the maximum counts as strength: -0.5 gives 1.65, while 0.5
    /// gives -1.65. Upgrades play no part.
    /// </summary>
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => healthMultiplier * -ATTACK_TO_HEAL;

    /// <summary>
    /// Leaves out targets whose maximum is 1 or less, even for an increase. The base check must
    /// reject null, because the maximum is read straight after it.
    /// </summary>
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget!.MaxHealth > 1;
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
        => IsTargetRelevant(dto, potentialTarget);

    protected override async ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, CancellationToken cancellationToken)
    {
        // A change of 0 ends the method before any animation, so nothing is shown for a target who
        // isn't affected.
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { IsAlive: true } target
            || CalculateChange(dto, target) is not (not 0 and var change)) return;
        await OnAbilityAnimation(AnimationType.PerTarget, dto, targetTileData.Position, cancellationToken);
        dto.Utils.AtomicActionUtils.AnimateCharacterLabel(target, HeroBattleLabelType.MaxHealthChanged, change);
        await OnTargetAnimation(AnimationType.PerTarget, dto, target, cancellationToken);
        await dto.Utils.AtomicActionUtils.ChangeCharacterMaxHealth(dto, dto.Character, target, change, cancellationToken);
    }

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        // Adds only a score. The health deltas stay as they are, so later predictions for this
        // target don't take the new maximum from them.
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is { } target)
            result.GetOrCreateTargetResult(target).AddScore(dto.Character, AutomationSchemaFactorType.ChangeMaxHealth, isActionGuaranteed,
                ActionPredictionScoreConsts.GetChangeMaxHealthScore(target, CalculateChange(dto, target)));
    }

    int CalculateChange(CharacterAbilityExecutionDTO dto, ICharacter target) =>
        dto.Utils.AtomicActionUtils.CalculateMaxHealthDelta(dto.Character, target, healthMultiplier, baseHealthValue);
}

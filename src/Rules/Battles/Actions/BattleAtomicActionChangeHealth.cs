/*
 * Changes the health of targets directly, without the shield, block and reflection steps of an
 * attack. The sign of healthMultiplier decides between healing and damage, and with it which
 * targets qualify, how tiles are highlighted and whether a reaction is played. ExecuteSingleTarget
 * and PredictSingleTargetResult both take the amount from CalculateChange, so the forecast follows
 * the same formula as the real effect.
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

/// Heals, or reduces health without an attack.
public sealed class BattleAtomicActionChangeHealth : BattleAtomicActionTargeted
{
    const float ATTACK_TO_HEAL = 3.3f;

    public AbilityBaseHealthValue baseHealthValue { get; init; } = AbilityBaseHealthValue.TargetMaxHealth;

    /// The change of health as a multiple of the action's base value, such as the target's maximum health. Negative for damage.
    [AllowedRange(-10, 10)] public float healthMultiplier { get; init; } = 1;

    /// <summary>
    /// Looks at the configured multiplier alone, without upgrades.
    /// </summary>
    public bool IsDamaging => healthMultiplier < 0;

    /// <summary>
    /// A multiplier of 0.5 without upgrades gives 1.65.
    /// </summary>
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) =>
        GetHealthMultiplier(characterData, abilityBaseData) * ATTACK_TO_HEAL;

    /// <summary>
    /// The sum of upgrades counts as a fraction here: 0.2 turns a multiplier of 0.5 into 0.6.
    /// </summary>
    public float GetHealthMultiplier(CharacterData characterData, CharacterAbilityBaseData? abilityBaseData) =>
        healthMultiplier * (AbilityUpgradeUtils.GetSumUpgradeValue(characterData, abilityBaseData, UpgradeComponentId.AtomicActionChangeHealth, 0) + 1);

    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) =>
        IsDamaging ? BattleTileHighlightType.ActionHighlightNegative : BattleTileHighlightType.ActionHighlightHeal;

    /// <summary>
    /// Healing needs a target who lacks health and whose restore multiplier is above zero, since it
    /// would otherwise be wasted. Damage needs only the base check.
    /// </summary>
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => base.IsTargetRelevant(dto, potentialTarget)
        && (IsDamaging || potentialTarget is { IsFullyHealed: false, CurrentHpRestoreMultiplier: > 0 });
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
        => IsTargetRelevant(dto, potentialTarget);

    /// Plays the target's reaction to damage. Plays none when he is healed.
    protected override ValueTask AnimateSingleTargetReaction(CharacterAbilityExecutionDTO dto, ICharacter target, CancellationToken cancellationToken) =>
        IsDamaging || dto.VFXBaseData?.AnimationType == CharacterAbilityAnimationType.BoostAlly
            ? base.AnimateSingleTargetReaction(dto, target, cancellationToken) : default;

    protected override async ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, CancellationToken cancellationToken)
    {
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { IsAlive: true } target) return;
        var (actor, utils) = (dto.Character, dto.Utils.AtomicActionUtils);
        // Calculated once before the animations are awaited, so the number shown and the change
        // applied are the same.
        var change = CalculateChange(dto, target);

        await OnAbilityAnimation(AnimationType.PerTarget, dto, targetTileData.Position, cancellationToken);
        // A change of 0 shows no number, but the animations still run.
        if (change > 0) utils.AnimateCharacterLabel(target, HeroBattleLabelType.Heal, change);
        else if (change < 0) utils.AnimateCharacterDamage(target, -change);
        await OnTargetAnimation(AnimationType.PerTarget, dto, target, cancellationToken);
        // The change is credited to the root source of the ability, which need not be the actor.
        await utils.ChangeCharacterHealth(dto, target, change, utils.GetRootSourceForAbility(actor, dto.Ability), cancellationToken);
        // Reported only after the health has changed, and only for healing.
        if (change > 0) dto.Utils.DeltaManager.Delta.ReportTargetHealed(target);
    }

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { } target) return;
        var (targetResult, change) = (result.GetOrCreateTargetResult(target), CalculateChange(dto, target));
        // If a condition may still fail, only the maximum moves: a heal of 30 then adds 30 to
        // maxHealthDelta and leaves minHealthDelta as it was.
        targetResult.maxHealthDelta += change;
        if (isActionGuaranteed) targetResult.minHealthDelta += change;
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.Heal, isActionGuaranteed, ActionPredictionScoreConsts.GetHealScore(target, change));
    }

    int CalculateChange(CharacterAbilityExecutionDTO dto, ICharacter target) => dto.Utils.AtomicActionUtils.CalculateHealValue(dto.Character, target,
        GetHealthMultiplier(dto.Character.Data, dto.AbilityFixedData), baseHealthValue);
}

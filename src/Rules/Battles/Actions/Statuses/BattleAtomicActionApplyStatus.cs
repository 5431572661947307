/*
 * Puts a status on targets, with a chance and a duration that depend on ability upgrades.
 * IsTargetRelevant filters out characters on whom the status would be pointless, and
 * PerformActionOnTarget then decides who receives it, since a reflected debuff lands on the actor.
 * The mirror methods near the end hold the reflection rules for these two steps. Prediction weighs
 * the status by chance and novelty for the automation.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

/// Applies a status. A target with a reflecting status returns debuffs to the sender.
public sealed class BattleAtomicActionApplyStatus : BattleAtomicActionSimpleActionBase
{
    const int AVERAGE_STATUS_DURATION = 2;

    /// <summary>
    /// The values are passed as numbers to the upgrade lookup, so their order matters: Chance is 0
    /// and Duration is 1.
    /// </summary>
    enum UpgradeType { Chance, Duration }

    public required CharacterStatusBaseData status { get; init; }
    public StatusLifespan lifespan { get; init; }
    [AllowedRange(0, 99)] public int duration { get; init; }
    [AllowedRange(0, 100)] public int chance { get; init; } = 100;
    public bool ignoreBlockingStatuses { get; init; }

    public override IEnumerable<CharacterStatusBaseData> AppliedStatuses => [status];


    public int GetDuration(CharacterData? characterData, CharacterAbilityBaseData? abilityBaseData)
        => duration + GetUpgrade(characterData, abilityBaseData, UpgradeType.Duration);
    /// <summary>
    /// Capped at 100 but not from below, so a negative modifier lowers it freely. For example, 80 +
    /// 15 + 10 gives 100, and 80 + 15 - 10 gives 85.
    /// </summary>
    public int GetChance(CharacterData? characterData, CharacterAbilityBaseData? abilityBaseData, int modifier) =>
        Math.Min(100, chance + GetUpgrade(characterData, abilityBaseData, UpgradeType.Chance) + modifier);

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData)
    {
        // A status that doesn't count turns is valued as if it lasted 2. With a power of 1, 3
        // turns and a chance of 50 the result is 1 * 3 * 0.5 = 1.5.
        var turns = lifespan == StatusLifespan.DurationBased ? GetDuration(characterData, abilityBaseData) : AVERAGE_STATUS_DURATION;
        return status.StatusPowerCalcValue * turns * (GetChance(characterData, abilityBaseData, 0) / 100f);
    }

    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) =>
        BattleTileHighlightTypeExtensions.ActionHighlight(status.EffectType == StatusEffectType.Buff);

    /// <summary>
    /// Each condition removes a case where the status would be refused, overshadowed or caught by
    /// mirrors. The last one concerns only the actor as his own target: a status that gives HpLink
    /// is not relevant there.
    /// </summary>
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget is { } target
        && !target.ContextData.IsImmuneToStatus(status) && !target.ContextData.HasOvershadowingStatus(status)
        && (ignoreBlockingStatuses || !target.ContextData.IsBlockingEffectTypeStatuses(status.EffectType))
        && !WouldBounceForEver(dto.Character, target) && !IsStoppedByMirror(dto.Character, target)
        && !(target == dto.Character && status.Gives(ModifierType.HpLink));

    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => false;

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target)
    {
        var actor = dto.Character;
        if (IsStoppedByMirror(actor, target)) return;
        var isReflected = IsMirrored(actor, target) && !status.CannotBeReflected;
        // On reflection the roles swap: the target becomes the source and the actor the receiver.
        // The dragon check has to come after this, as it concerns whoever would really get the
        // status.
        var (source, receiver) = isReflected ? (target, actor) : (actor, target);
        if (receiver.IsDragon) return;

        // Duration and chance come from the actor's data even when the status is reflected onto
        // him.
        dto.Utils.AtomicActionUtils.AddStatusToCharacter(dto, source, receiver, status,
            GetDuration(actor.Data, dto.AbilityFixedData), GetChance(dto), lifespan, false, ignoreBlockingStatuses, isReflected);
    }

    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed)
    {
        // A status of the same DisplayName on the target counts as already present, and the score
        // is then scaled by ExistingStatusMultiplier.
        var novelty = target.ContextData.GetStatusByName(status.DisplayName) == null ? 1 : ActionPredictionScoreConsts.ExistingStatusMultiplier;
        targetResult.AddScore(dto.Character, AutomationSchemaFactorExtensions.AddFactor(status.EffectType), isActionGuaranteed,
            novelty * (GetChance(dto) / 100f) * ActionPredictionScoreConsts.GetStatusScore(target, status.StatusPowerCalcValue));
    }

    /// <summary>
    /// Adds the actor's own modifier for buffs or debuffs. Execution and prediction use this
    /// overload, whereas GetActionPower has no battle state and passes 0.
    /// </summary>
    int GetChance(CharacterAbilityExecutionDTO dto)
    {
        var modifier = status.EffectType == StatusEffectType.Buff ? dto.Character.ApplyBuffChanceModifier : dto.Character.ApplyDebuffChanceModifier;
        return GetChance(dto.Character.Data, dto.AbilityFixedData, modifier);
    }

    /// <summary>
    /// Buffs are not mirrored, and neither is a debuff that the actor puts on himself.
    /// </summary>
    bool IsMirrored(ICharacter actor, ICharacter target) => status.EffectType == StatusEffectType.Debuff && actor != target && target.HasReflectDebuffsModifier;
    /// <summary>
    /// True if both sides reflect debuffs, so that neither would be a final receiver. Only the
    /// relevance check asks this.
    /// </summary>
    bool WouldBounceForEver(ICharacter actor, ICharacter target) => !ignoreBlockingStatuses && IsMirrored(actor, target) && actor.HasReflectDebuffsModifier;
    /// <summary>
    /// False with ignoreBlockingStatuses, so a debuff that cannot be reflected then passes the
    /// mirror and lands on the target.
    /// </summary>
    bool IsStoppedByMirror(ICharacter actor, ICharacter target) => !ignoreBlockingStatuses && IsMirrored(actor, target) && status.CannotBeReflected;

    static int GetUpgrade(CharacterData? characterData, CharacterAbilityBaseData? abilityBaseData, UpgradeType type) =>
        AbilityUpgradeUtils.GetWholeUpgradeValue(characterData, abilityBaseData, UpgradeComponentId.AtomicActionApplyStatus, (int)type);
}

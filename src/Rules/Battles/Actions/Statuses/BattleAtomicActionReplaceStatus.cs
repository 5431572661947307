/*
 * Swaps one status of a target for another. All conditions for the new status are checked in
 * IsTargetRelevant before the action runs, because PerformActionOnTarget removes the old status
 * without checking again. The prediction scores the new status alone.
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

/// Replaces a certain status that the targets have by another one. Does nothing to targets without that status or with immunity to the new one.
public sealed class BattleAtomicActionReplaceStatus : BattleAtomicActionSimpleActionBase
{
    public required CharacterStatusBaseData existingStatus { get; init; }
    public required CharacterStatusBaseData statusToApply { get; init; }
    public StatusLifespan lifespan { get; init; }
    [AllowedRange(0, 99)] public int duration { get; init; }

    public override IEnumerable<CharacterStatusBaseData> AppliedStatuses => [statusToApply];
    /// <summary>
    /// Counts half of the new status: a power of 0.8 gives 0.4.
    /// </summary>
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.5f * statusToApply.StatusPowerCalcValue;

    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) =>
        BattleTileHighlightTypeExtensions.ActionHighlight(statusToApply.EffectType == StatusEffectType.Buff);

    /// <summary>
    /// Besides the old status being present, nothing may stand in the way of the new one: no
    /// immunity, no overshadowing status and no block of its effect type. Without these checks a
    /// target could lose the old status and get nothing in return.
    /// </summary>
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget!.ContextData is var target && target.GetStatusByName(existingStatus.DisplayName) != null
        && !target.IsImmuneToStatus(statusToApply) && !target.HasOvershadowingStatus(statusToApply)
        && !target.IsBlockingEffectTypeStatuses(statusToApply.EffectType);

    /// <summary>
    /// Answers false for every target, since a hit has already taken away the status that made the
    /// target relevant.
    /// </summary>
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => false;

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target)
    {
        // The old status goes first, so it is no longer there when the new one is added.
        dto.Utils.AtomicActionUtils.RemoveStatusFromCharacter(target, existingStatus);
        dto.Utils.AtomicActionUtils.AddStatusToCharacter(dto, dto.Character, target, statusToApply, duration, lifespan);
    }

    /// <summary>
    /// The power of the removed status isn't subtracted, and the type of the new status picks the
    /// factor.
    /// </summary>
    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed) =>
        targetResult.AddScore(dto.Character, AutomationSchemaFactorExtensions.AddFactor(statusToApply.EffectType), isActionGuaranteed,
            ActionPredictionScoreConsts.GetStatusScore(target, statusToApply.StatusPowerCalcValue));
}

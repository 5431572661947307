/*
 * Gives the actor copies of buffs that the targets have, and scores this for the automation. A
 * target is relevant while it has at least one buff. The copying itself is left to
 * CopyTargetBuffsToSelf, which gets the selection mode and the duration from this action's
 * settings.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

/// Copies one random buff of each target to the actor, or all of them if `abilitySelection` is All. The targets keep theirs.
public sealed class BattleAtomicActionCopyBuffsToSelf : BattleAtomicActionSimpleActionBase
{
    public AtomicActionParamsAbilitySelection abilitySelection { get; init; } = AtomicActionParamsAbilitySelection.Random;
    /// <summary>
    /// Set by the action, so the time left on the target's own buff is not what is passed on for
    /// the copy.
    /// </summary>
    [AllowedRange(0, 99)] public int appliedStatusDuration { get; init; } = 1;

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.25f;

    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget!.ContextData.HasStatusByType(StatusEffectType.Buff);
    /// <summary>
    /// Asks the same question again after a hit: since copying takes nothing away, a target that
    /// still has a buff stays worth hitting.
    /// </summary>
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
        => IsTargetRelevant(dto, potentialTarget);

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target) =>
        dto.Utils.AtomicActionUtils.CopyTargetBuffsToSelf(dto, dto.Character, target, abilitySelection, appliedStatusDuration);

    /// <summary>
    /// The power comes from the target's buffs, according to abilitySelection, but it is weighed
    /// for the actor, as he is the one who gains the copies.
    /// </summary>
    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed) =>
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.AddBuff, isActionGuaranteed,
            ActionPredictionScoreConsts.GetStatusScore(dto.Character, abilitySelection.GetStatusPower(target, StatusEffectType.Buff)));
}

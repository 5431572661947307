/*
 * Spreads the actor's own buffs or debuffs to the targets and scores this for the automation. The
 * actor needs a removable status of the chosen type, or no target is relevant at all. The copying
 * is left to CopyAllStatusesToCharacter, with the duration set by this action.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

/// Copies all buffs or all debuffs of the actor to the targets, depending on statusEffectType. The actor keeps them.
public sealed class BattleAtomicActionCopyStatusesFromSelf : BattleAtomicActionSimpleActionBase
{
    public StatusEffectType statusEffectType { get; init; }
    [AllowedRange(0, 99)] public int statusesDuration { get; init; } = 1;

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.4f;

    /// <summary>
    /// Copying buffs is shown as a positive action and copying debuffs as a negative one.
    /// </summary>
    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) =>
        BattleTileHighlightTypeExtensions.ActionHighlight(statusEffectType == StatusEffectType.Buff);

    /// <summary>
    /// The first check concerns the actor as the source, the second the target as the receiver, who
    /// must not be blocking statuses of this type.
    /// </summary>
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => base.IsTargetRelevant(dto, potentialTarget)
        && dto.Character.ContextData.HasRemovableStatusByType(statusEffectType) && !potentialTarget!.ContextData.IsBlockingEffectTypeStatuses(statusEffectType);
    /// <summary>
    /// The actor keeps his statuses, so a hit doesn't use up the source and the same conditions
    /// decide again.
    /// </summary>
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
        => IsTargetRelevant(dto, potentialTarget);

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target) =>
        dto.Utils.AtomicActionUtils.CopyAllStatusesToCharacter(dto, dto.Character, target, statusEffectType, statusesDuration);

    /// <summary>
    /// Grows with duration and number of statuses: 2 turns and 3 removable statuses give 6 times
    /// CopyStatusMultiplier, times the target's capped HP. Only removable statuses are counted, in
    /// line with the relevance check.
    /// </summary>
    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed) =>
        targetResult.AddScore(dto.Character, AutomationSchemaFactorExtensions.AddFactor(statusEffectType),
            isActionGuaranteed, ActionPredictionScoreConsts.GetCappedHp(target)
            * (statusesDuration * ActionPredictionScoreConsts.CopyStatusMultiplier * dto.Character.ContextData.CountRemovableStatuses(statusEffectType)));
}

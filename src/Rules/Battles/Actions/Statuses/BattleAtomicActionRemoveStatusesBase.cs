/*
 * Holds the steps that removals by status type have in common. A target is relevant if it has a
 * removable status of the type; then the chance is rolled once and the subclass's Remove does the
 * work. For the prediction the subclass only reports the power that would be lost, and the score
 * is built here.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

/// Base class of actions that remove buffs or debuffs.
public abstract class BattleAtomicActionRemoveStatusesBase : BattleAtomicActionSimpleActionBase
{
    public StatusEffectType statusEffectType { get; init; }
    [AllowedRange(0, 100)] public int chancePerTarget { get; init; } = 100;

    protected abstract void Remove(CharacterAbilityExecutionDTO dto, ICharacter target);
    /// <summary>
    /// Must only estimate and not remove anything, because it is called while predicting. The
    /// chance must stay out of the result, since the caller applies it.
    /// </summary>
    protected abstract float GetPowerOfRemoved(ICharacter target);

    /// <summary>
    /// Removing a debuff is passed on as true and removing a buff as false.
    /// </summary>
    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) =>
        BattleTileHighlightTypeExtensions.ActionHighlight(statusEffectType == StatusEffectType.Debuff);

    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget!.ContextData.HasRemovableStatusByType(statusEffectType);

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target)
    {
        // A failed roll leaves the target untouched, as Remove isn't called at all.
        if (dto.Utils.Random.RandomBool(chancePerTarget)) Remove(dto, target);
    }

    /// <summary>
    /// With a chance of 40, the score of the removed power counts for 0.4 of its value.
    /// </summary>
    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed) =>
        targetResult.AddScore(dto.Character, AutomationSchemaFactorExtensions.RemoveFactor(statusEffectType), isActionGuaranteed,
            ActionPredictionScoreConsts.GetStatusScore(target, GetPowerOfRemoved(target)) * (chancePerTarget / 100f));
}

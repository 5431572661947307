/*
 * Holds what actions that lengthen or shorten existing statuses have in common: the chance, the
 * highlight, the relevance check and the score. A derived class names the effect type, tells
 * through HasStatusToChange whether a target has anything to work on, and makes the change itself
 * in PerformActionOnTarget, with GetChance and turns.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

/// Base class of actions that change the duration of statuses.
public abstract class BattleAtomicActionChangeDurationBase : BattleAtomicActionSimpleActionBase
{
    [AllowedRange(0, 100)] public int chancePerTarget { get; init; }

    /// The change of a status's duration in turns. Negative values shorten it.
    public int turns { get; init; }

    protected abstract StatusEffectType EffectType { get; }
    protected abstract bool HasStatusToChange(ICharacter target);

    /// <summary>
    /// The upgrade is added before the cap, so 90 with an upgrade of 20 gives 100. Without an
    /// upgrade value the configured chance stands.
    /// </summary>
    public int GetChance(CharacterData? characterData, CharacterAbilityBaseData? abilityBaseData) =>
        Math.Min(100, chancePerTarget + AbilityUpgradeUtils.GetWholeUpgradeValue(characterData,
            abilityBaseData, UpgradeComponentId.AtomicActionChangeStatusDuration, 0));

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.5f;

    /// <summary>
    /// Positive means good for the target: a buff made longer or a debuff made shorter. With turns
    /// at -1 a debuff is highlighted as positive and a buff as negative; 0 counts as positive for
    /// both.
    /// </summary>
    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) =>
        BattleTileHighlightTypeExtensions.ActionHighlight(EffectType == StatusEffectType.Buff ? turns >= 0 : turns <= 0);

    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget is { } target && HasStatusToChange(target);

    /// <summary>
    /// The sign of turns is dropped, so -2 and 2 score the same.
    /// </summary>
    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed) =>
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.ChangeBuffDuration,
            isActionGuaranteed, ActionPredictionScoreConsts.StatusMultiplier * Math.Abs(turns));
}

/*
 * Takes buffs from a target and gives them to the acting character for a configured duration. The
 * selection decides which buffs are meant, and one roll per target decides whether the theft
 * happens. The prediction counts the same buffs twice, as a loss for the target and as a gain for
 * the actor.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

/// Moves the targets' buffs to the actor.
public sealed class BattleAtomicActionStealBuffs : BattleAtomicActionSimpleActionBase
{
    public AtomicActionParamsAbilitySelection abilitySelection { get; init; } = AtomicActionParamsAbilitySelection.Random;
    [AllowedRange(0, 99)] public int appliedStatusDuration { get; init; } = 1;
    [AllowedRange(0, 100)] public int chance { get; init; } = 100;

    /// <summary>
    /// Adds the upgrade value of the ability to the base chance and caps the sum at 100: 80 with an
    /// upgrade of 30 gives 100, not 110. The roll and the prediction both use this method, so they
    /// agree on upgraded abilities.
    /// </summary>
    public int GetChance(CharacterData? characterData, CharacterAbilityBaseData? abilityBaseData) =>
        Math.Min(100, chance + AbilityUpgradeUtils.GetWholeUpgradeValue(characterData, abilityBaseData, UpgradeComponentId.AtomicActionStealBuffs, 0));

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.25f;

    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget!.ContextData.HasStatusByType(StatusEffectType.Buff);
    /// <summary>
    /// Checks the target again, because a hit may leave it with buffs that the selection didn't
    /// take or that a failed roll spared.
    /// </summary>
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
        => IsTargetRelevant(dto, potentialTarget);

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target)
    {
        if (dto.Utils.Random.RandomBool(GetChance(dto.Character.Data, dto.AbilityFixedData)))
            dto.Utils.AtomicActionUtils.StealBuffsFromCharacter(dto, dto.Character, target, abilitySelection, appliedStatusDuration);
    }

    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed)
    {
        // The chance is already part of the power here, so it mustn't be applied again to the two
        // scores below. A power of 0.6 at a chance of 50 gives 0.3.
        var power = abilitySelection.GetStatusPower(target, StatusEffectType.Buff) * (GetChance(dto.Character.Data, dto.AbilityFixedData) / 100f);
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.RemoveBuff,
            isActionGuaranteed, ActionPredictionScoreConsts.GetStatusScore(target, power));
        // The gain is scored against the actor, whereas the loss above is scored against the
        // target.
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.AddBuff,
            isActionGuaranteed, ActionPredictionScoreConsts.GetStatusScore(dto.Character, power));
    }
}

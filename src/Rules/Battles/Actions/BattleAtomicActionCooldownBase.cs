/*
 * Turns a planned cooldown change into one score for the automation. A subclass names the touched
 * abilities in FindAffected, the change for one ability in GetFullChange and the score category in
 * Factor. The prediction sums these up here, while the subclass applies the real change itself.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions;

/// Base class of battle actions that change the running cooldowns of abilities.
public abstract class BattleAtomicActionCooldownBase : BattleAtomicActionSimpleActionBase
{
    public AtomicActionParamsAbilitySelection abilitySelection { get; init; }

    protected abstract AtomicActionParamsCooldownResetType Extent { get; }
    protected abstract AutomationSchemaFactorType Factor { get; }
    protected abstract void FindAffected(CharacterAbilityExecutionDTO dto, ICharacter target, List<CharacterAbility> abilities);

    /// The change of the ability's cooldown in turns, before limits are applied.
    protected abstract int GetFullChange(CharacterAbility ability);

    /// <summary>
    /// Ranges from 0.495 (1.5 * 0.33, neither All nor Full) to 1.75 (All and Full).
    /// </summary>
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) =>
        (abilitySelection == AtomicActionParamsAbilitySelection.All ? 1.75f : 1.5f) * (Extent == AtomicActionParamsCooldownResetType.Full ? 1 : 0.33f);

    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed)
    {
        FindAffected(dto, target, dto.Abilities);
        if (dto.Abilities.Count == 0) return;
        var turns = 0f;
        // Without Full, an ability counts as at most one turn, so full changes of 3, 0 and 2 add
        // up to 2 instead of 5.
        foreach (var ability in dto.Abilities)
            turns += Extent == AtomicActionParamsCooldownResetType.Full ? GetFullChange(ability) : GetFullChange(ability) > 0 ? 1 : 0;
        // A random pick is scored by the average. The return on an empty list above also prevents
        // a division by zero here.
        if (abilitySelection == AtomicActionParamsAbilitySelection.Random) turns /= dto.Abilities.Count;
        targetResult.AddScore(dto.Character, Factor, isActionGuaranteed, turns * target.Attack * ActionPredictionScoreConsts.ResetCooldownMultiplier);
    }
}

/*
 * Puts the configured status on each target for a fixed duration of 1 and tells the automation how
 * much that is worth. The battle effect goes through the shared atomic action utilities, while the
 * prediction only adds a score to the target's result and changes nothing in the battle.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Battles.Actions.Statuses;

/// Gives the targets a status for one turn that forces their next action, for example to use only their default attack.
public sealed class BattleAtomicActionForceAction : BattleAtomicActionSimpleActionBase
{
    public required CharacterStatusBaseData status { get; init; }

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => status.StatusPowerCalcValue;

    /// <summary>
    /// Answers false for every target, so a target that was hit doesn't count as relevant for a
    /// further hit.
    /// </summary>
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => false;

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target) =>
        dto.Utils.AtomicActionUtils.AddStatusToCharacter(dto, dto.Character, target, status, 1, 100, StatusLifespan.DurationBased);

    /// <summary>
    /// The score is the target's maximum health, not the power of the status: forcing a target with
    /// 2000 health counts twice as much as one with 1000.
    /// </summary>
    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed) =>
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.ForceAction, isActionGuaranteed, target.MaxHealth);
}

/*
 * Delays the abilities of enemies or other selected targets by handing them to
 * SetMaxAbilitiesCooldown. The members here supply the relevance check for target selection and
 * the figures from which the base class predicts a score.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions;

/// Makes the targets wait longer until they can use their abilities again: by one turn, or for the ability's full cooldown.
public sealed class BattleAtomicActionMaxAbilitiesCooldown : BattleAtomicActionCooldownBase
{
    public AtomicActionParamsCooldownResetType changeType { get; init; }

    protected override AtomicActionParamsCooldownResetType Extent => changeType;
    protected override AutomationSchemaFactorType Factor => AutomationSchemaFactorType.MaxCooldown;

    /// <summary>
    /// One ability or trait that can still be delayed is enough. The access to ContextData relies
    /// on the base check having rejected null.
    /// </summary>
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => base.IsTargetRelevant(dto, potentialTarget)
        && (potentialTarget!.ContextData.CharacterAbilities.Exists(CanWaitLonger) || potentialTarget.ContextData.CharacterTraits.Exists(CanWaitLonger));
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => false;

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target) =>
        dto.Utils.AtomicActionUtils.SetMaxAbilitiesCooldown(target, abilitySelection, changeType);

    protected override void FindAffected(CharacterAbilityExecutionDTO dto, ICharacter target, List<CharacterAbility> abilities)
        => target.ContextData.FindAbilitiesToDelay(abilities);
    /// <summary>
    /// With a MaxCooldown of 5 and 2 turns still running, the full change is 3 turns.
    /// </summary>
    protected override int GetFullChange(CharacterAbility ability) => ability.MaxCooldown - ability.CurrentCooldown;

    /// <summary>
    /// Abilities with a hard cooldown don't count, nor do those whose running cooldown has already
    /// reached Cooldown.
    /// </summary>
    static bool CanWaitLonger(CharacterAbility ability) => !ability.AbilityFixedData.HardCooldown && ability.CurrentCooldown < ability.Cooldown;
}

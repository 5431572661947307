/*
 * Makes abilities available sooner through ResetAbilitiesCooldown. FindAffected decides which
 * abilities qualify, and it serves both the relevance check here and the base class's prediction,
 * so the two agree. Both write to the shared list dto.Abilities, whose contents last only until
 * the next check.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions;

/// Reduces the cooldowns of the targets' abilities.
public sealed class BattleAtomicActionResetAbilitiesCooldown : BattleAtomicActionCooldownBase
{
    public AtomicActionParamsCooldownResetType resetType { get; init; }

    protected override AtomicActionParamsCooldownResetType Extent => resetType;
    protected override AutomationSchemaFactorType Factor => AutomationSchemaFactorType.ResetCooldown;

    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) => BattleTileHighlightType.ActionHighlightPositive;

    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
    {
        if (!base.IsTargetRelevant(dto, potentialTarget)) return false;
        // The list serves as a scratch buffer here, and only its count matters. The prediction
        // fills it again for its own target.
        FindAffected(dto, potentialTarget!, dto.Abilities);
        return dto.Abilities.Count > 0;
    }

    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
        => IsTargetRelevant(dto, potentialTarget);

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target) =>
        dto.Utils.AtomicActionUtils.ResetAbilitiesCooldown(dto.Character, target, abilitySelection, resetType, dto.Ability);

    /// <summary>
    /// Passes on whether the target is the actor, and the ability being executed, so that the
    /// search can take both into account.
    /// </summary>
    protected override void FindAffected(CharacterAbilityExecutionDTO dto, ICharacter target, List<CharacterAbility> abilities) =>
        target.ContextData.FindAbilitiesToHasten(target == dto.Character, dto.Ability, abilities);
    /// <summary>
    /// A full reset removes all remaining turns, so an ability with 3 turns left counts as 3.
    /// </summary>
    protected override int GetFullChange(CharacterAbility ability) => ability.CurrentCooldown;
}

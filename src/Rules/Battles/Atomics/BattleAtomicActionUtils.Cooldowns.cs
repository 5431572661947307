/*
 * Changes the cooldowns of a target's abilities and lists the abilities that a character could
 * use. The changes themselves are made by the target's context data; the methods here add the
 * label that players see, with one text for a full change and another for a partial one.
 */
using Game.Battles.Actions;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Atomics;

public sealed partial class BattleAtomicActionUtils
{
    public void SetMaxAbilitiesCooldown(ICharacter target, AtomicActionParamsAbilitySelection abilitySelection, AtomicActionParamsCooldownResetType changeType)
    {
        target.ContextData.SetMaxAbilitiesCooldown(abilitySelection, changeType);
        AnimateCharacterLabel(target, changeType == AtomicActionParamsCooldownResetType.Full
            ? HeroBattleLabelType.MaxAbilitiesCooldown : HeroBattleLabelType.ExtendedCooldown);
    }

    public void ResetAbilitiesCooldown(ICharacter actor, ICharacter target, AtomicActionParamsAbilitySelection abilitySelection,
        AtomicActionParamsCooldownResetType resetType, CharacterAbilityBase sourceAbility)
    {
        // Also passes on whether the actor is treating itself, together with the ability that
        // caused the reset.
        target.ContextData.ResetAbilitiesCooldown(abilitySelection, resetType, actor == target, sourceAbility);
        AnimateCharacterLabel(target, resetType == AtomicActionParamsCooldownResetType.Full
            ? HeroBattleLabelType.ResetAbilitiesCooldown : HeroBattleLabelType.ReducesAbilitiesCooldown);
    }

    /// <summary>
    /// Dead or disabled characters have no available abilities. Unless cooldowns are allowed, an
    /// ability must be ready, not limited per team turn and without a maximum number of uses. The
    /// filter runs when the result is enumerated, so it sees the cooldowns of that moment.
    /// </summary>
    public IEnumerable<CharacterAbility> GetAvailableAbilitiesByCategory(ICharacter actor, AbilityCategory abilityCategory, bool allowAbilitiesWithCooldown) =>
        actor.IsAlive && !actor.ContextData.IsCharacterDisabled
            ? actor.ContextData.CharacterAbilities.Where(ability => ability.Category == abilityCategory && ability.IsActiveAbility
                && (allowAbilitiesWithCooldown || ability is { Cooldown: 0, IsLimitedPerTeamTurn: false, AbilityFixedData.MaxUses: 0 }))
            : [];
}

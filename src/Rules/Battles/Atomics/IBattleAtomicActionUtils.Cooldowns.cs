using Game.Battles.Actions;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Atomics;

public partial interface IBattleAtomicActionUtils
{
    void SetMaxAbilitiesCooldown(ICharacter target, AtomicActionParamsAbilitySelection abilitySelection, AtomicActionParamsCooldownResetType changeType);
    void ResetAbilitiesCooldown(ICharacter actor, ICharacter target, AtomicActionParamsAbilitySelection abilitySelection,
        AtomicActionParamsCooldownResetType resetType, CharacterAbilityBase sourceAbility);

    /// The abilities of this category that a character can use when an effect makes him act. Those with a cooldown are usually excluded, since such a use
    /// doesn't start the cooldown.
    IEnumerable<CharacterAbility> GetAvailableAbilitiesByCategory(ICharacter actor, AbilityCategory abilityCategory, bool allowAbilitiesWithCooldown);
}

using Game.Battles.Actions;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Atomics;

public partial interface IBattleAtomicActionUtils
{
    void SetMaxAbilitiesCooldown(ICharacter target, AtomicActionParamsAbilitySelection abilitySelection, AtomicActionParamsCooldownResetType changeType);
    void ResetAbilitiesCooldown(ICharacter actor, ICharacter target, AtomicActionParamsAbilitySelection abilitySelection, AtomicActionParamsCooldownResetType resetType, CharacterAbilityBase sourceAbility);

    /// Abilities that a character can use when an action makes it do so. Those with a cooldown would cost nothing that way.
    IEnumerable<CharacterAbility> GetAvailableAbilitiesByCategory(ICharacter actor, AbilityCategory abilityCategory, bool allowAbilitiesWithCooldown);
}

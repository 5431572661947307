using Game.Battles.Actions;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Atomics;

public partial interface IBattleAtomicActionUtils
{
    void SetMaxAbilitiesCooldown(ICharacter target, AtomicActionParamsAbilitySelection abilitySelection, AtomicActionParamsCooldownResetType changeType);
    void ResetAbilitiesCooldown(ICharacter actor, ICharacter target, AtomicActionParamsAbilitySelection abilitySelection, AtomicActionParamsCooldownResetType resetType, CharacterAbilityBase sourceAbility);

    /// What a character can use without being asked. Abilities with a cooldown would be free that way.
    IEnumerable<CharacterAbility> GetAvailableAbilitiesByCategory(ICharacter actor, AbilityCategory abilityCategory, bool allowAbilitiesWithCooldown);
}

using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Characters;

/// Queries for what a character can do in battle.
public static class CharacterCapabilityExtensions
{
    extension(ICharacter character)
    {
        /// True if an ability or trait of the character applies the status. Includes locked abilities.
        public bool CanApplyStatus(CharacterStatusBaseData status) =>
            character.ContextData.AllCharacterAbilities.Any(ability => ability.CanApplyStatus(status))
            || character.ContextData.CharacterTraits.Any(trait => trait.CanApplyStatus(status));

        public bool HasAttackWithSpecificTargetType(AbilityTargetingType targetingType) =>
            character.CharacterAbilities.Any(ability => ability.IsAttackingActionOfTargetingType(targetingType))
            || character.ContextData.CharacterTraits.Any(trait => trait.IsAttackingActionOfTargetingType(targetingType));
    }
}

using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Characters;

/// What a character can do in battle, for those who look for the right one.
public static class CharacterSkillExtensions
{
    extension(ICharacter character)
    {
        /// Also by an ability that is still locked.
        public bool CanApplyStatus(CharacterStatusBaseData status) =>
            character.ContextData.AllCharacterAbilities.Any(ability => ability.CanApplyStatus(status))
            || character.ContextData.CharacterTraits.Any(trait => trait.CanApplyStatus(status));

        public bool HasAttackWithSpecificTargetType(AbilityTargetingType targetingType) =>
            character.CharacterAbilities.Any(ability => ability.IsAttackingActionOfTargetingType(targetingType))
            || character.ContextData.CharacterTraits.Any(trait => trait.IsAttackingActionOfTargetingType(targetingType));
    }
}

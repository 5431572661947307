/*
 * Gives every ICharacter short access to its base data, class data and abilities. Nothing is
 * stored: each property reads through BaseData or ContextData when called, so it follows a
 * replacement of either.
 */
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.StaticData;

namespace Game.Characters;

public static class CharacterBaseDataExtensions
{
    extension(ICharacter character)
    {
        public int BaseId => character.BaseData.id;
        public string UnLocalizedDisplayName => character.BaseData.displayName;
        public CharacterClasses ClassId => character.BaseData.classId;
        // Looked up in the static data by class, so that data must be loaded first.
        public CharacterClassData ClassInfo => DataLoader.gamesStaticData.CharactersClassData.Get(character.ClassId);
        public bool IsSupportedInVersion => character.BaseData.IsSupported;
        public CharacterTypes Type => character.BaseData.type;
        public CharacterFaction Faction => character.BaseData.faction;
        public CharacterRole Role => character.BaseData.Role;
        public ObjectRarity Rarity => character.BaseData.Rarity;
        public string CharClass => character.BaseData.CharClass;

        public bool IsBigCharacter => character.BaseData.IsBigCharacter;
        public bool IsBigBoss => character.Type == CharacterTypes.CharacterTypeBoss && character.IsBigCharacter;
        public bool IsThingOrMinion => character.Type is CharacterTypes.CharacterTypeMinion or CharacterTypes.CharacterTypeDynamicBattleObject;
        // Dragons are excluded along with the uninteractable type.
        public bool IsInteractable => character.Type is not (CharacterTypes.CharacterTypeUninteractable or CharacterTypes.CharacterTypeDragon);

        // Null for a character without abilities, since CreateAbilities then stops before setting
        // it.
        public CharacterAbility? MoveAbility => character.ContextData.MoveAbility;
        // Leaves out abilities that are still locked. AllCharacterAbilities on the context
        // includes them.
        public IReadOnlyList<CharacterAbility> CharacterAbilities => character.ContextData.CharacterAbilities;
    }
}

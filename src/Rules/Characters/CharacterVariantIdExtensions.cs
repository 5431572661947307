using static Game.Characters.Definitions.CharacterBaseData;

namespace Game.Characters;

/// Ids of characters that exist in every class: there is a copy for each. The copies of character 12 have the ids 100120 to 100123.
public static class CharacterVariantIdExtensions
{
    public static int ToDeflatedCharacterId(this int id) => id < DUPLICATE_CHARACTER_BASE_ID ? id : id % DUPLICATE_CHARACTER_BASE_ID / 10;

    extension(ICharacter character)
    {
        public int NonInflatedId => character.BaseId.ToDeflatedCharacterId();
    }
}

using static Game.Characters.Definitions.CharacterBaseData;

namespace Game.Characters;

/// A character that exists in every class has a copy for each. Copies of 12 bear the numbers 100120 to 100123.
public static class CharacterIdExtensions
{
    public static int ToDeflatedCharacterId(this int id) => id < DUPLICATE_CHARACTER_BASE_ID ? id : id % DUPLICATE_CHARACTER_BASE_ID / 10;

    extension(ICharacter character)
    {
        public int NonInflatedId => character.BaseId.ToDeflatedCharacterId();
    }
}

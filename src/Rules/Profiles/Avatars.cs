using Game.Characters;
using Game.Characters.Definitions;
using Game.StaticData;
using Infrastructure.Content;

namespace Game.Profiles;

/// Heroes that are avatars by their names.
public static class Avatars
{
    /// Whatever their rarity. They stand first where one is chosen.
    public static readonly int[] PREDEFINED_CHAR_IDS = [256, 18, 23, 25, 21, 19];

    /// Everybody's from the beginning, and never new.
    public static readonly int[] INITIAL_CHAR_IDS = [256, 18];

    public static bool IsAllowed(CharacterBaseData character) =>
        character is { IsSupported: true, type: CharacterTypes.CharacterTypeHero } && character.Rarity.IsRarerOrEqual(ObjectRarity.Rare)
        || PREDEFINED_CHAR_IDS.Contains(character.id);

    /// The others come after them.
    public static int PlaceOf(int characterId) => Array.IndexOf(PREDEFINED_CHAR_IDS, characterId) is >= 0 and var place ? place : PREDEFINED_CHAR_IDS.Length;
}

sealed class AvatarValidator(IGameStaticDataContainer content) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from id in Avatars.PREDEFINED_CHAR_IDS
        where !content.CharactersBaseData.CharacterLookup.ContainsKey(id)
        select $"characters: nobody has the number {id}, but players may choose that face";
}

using Game.Characters;
using Game.Characters.Definitions;
using Game.StaticData;
using Infrastructure.Content;

namespace Game.Profiles;

/// Defines which heroes can be used as avatars.
public static class Avatars
{
    /// The heroes that can be used as avatars regardless of their rarity. Shown first in the selection.
    public static readonly int[] PREDEFINED_CHAR_IDS = [256, 18, 23, 25, 21, 19];

    /// The heroes whose avatars all players have from the start. They are never marked as new.
    public static readonly int[] INITIAL_CHAR_IDS = [256, 18];

    public static bool IsAllowed(CharacterBaseData character) =>
        character is { IsSupported: true, type: CharacterTypes.CharacterTypeHero } && character.Rarity.IsRarerOrEqual(ObjectRarity.Rare)
        || PREDEFINED_CHAR_IDS.Contains(character.id);

    /// The position of a hero in the selection of avatars. The heroes in PREDEFINED_CHAR_IDS come first, all others last.
    public static int PlaceOf(int characterId) => Array.IndexOf(PREDEFINED_CHAR_IDS, characterId) is >= 0 and var index ? index : PREDEFINED_CHAR_IDS.Length;
}

sealed class AvatarValidator(IGameStaticDataContainer content) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from id in Avatars.PREDEFINED_CHAR_IDS
        where !content.CharactersBaseData.CharacterLookup.ContainsKey(id)
        select $"characters: nobody has the number {id}, but players may choose that face";
}

/*
 * Keeps two indexes of the same characters, one by BaseId and one by SerialId. Add, Remove and
 * Clear change both, so use them instead of changing one lookup directly, which would let the two
 * disagree.
 */
using Game.Characters;

namespace Game.Players;

/// Finds the player's characters by type or by serial number.
public sealed class PlayerCharactersLookupService
{
    public EasyLookup<int, ICharacter> CharactersByBaseId { get; } = new(character => character.BaseId);
    public EasyLookup<int, ICharacter> CharactersBySerialId { get; } = new(character => character.SerialId);

    public void Add(ICharacter characterToAdd)
    {
        CharactersByBaseId.Add(characterToAdd);
        CharactersBySerialId.Add(characterToAdd);
    }

    public void Remove(ICharacter characterToRemove)
    {
        CharactersByBaseId.Remove(characterToRemove);
        CharactersBySerialId.Remove(characterToRemove);
    }

    public void Clear()
    {
        // Empties the lookups but keeps the objects, so references to them stay valid.
        CharactersByBaseId.Set([]);
        CharactersBySerialId.Set([]);
    }
}

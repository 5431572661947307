/*
 * Wraps a character id for MemoryPack, whose order number 0 identifies the field in serialized
 * data.
 */
using MemoryPack;

namespace Game.Characters;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class CharacterIdWrapper
{
    [MemoryPackOrder(0)] public int characterId;

    public static CharacterIdWrapper Create(int characterId) => new() { characterId = characterId };
}

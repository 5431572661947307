using Game.Characters;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaCharacterSDO
{
    [MemoryPackOrder(0)] public CharacterData? characterData;

    /// Creates a record that refers to the character's own data, so that its progress until the next save is included.
    public static TowersArenaCharacterSDO Sharing(ICharacter character) => new() { characterData = character.Data };
}

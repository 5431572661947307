using Game.Characters;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaCharacterSDO
{
    [MemoryPackOrder(0)] public CharacterData? characterData;

    /// Creates the saved record of a character for a battle in the raids arena. It refers to the character's own data instead of a copy, so that his progress
    /// until the next save is included.
    public static TowersArenaCharacterSDO Sharing(ICharacter character) => new() { characterData = character.Data };
}

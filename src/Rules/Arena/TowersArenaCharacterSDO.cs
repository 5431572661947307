using Game.Characters;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaCharacterSDO
{
    [MemoryPackOrder(0)] public CharacterData? characterData;

    /// Shares the character's record, so that what it learns until the next save is saved here, too.
    public static TowersArenaCharacterSDO Sharing(ICharacter character) => new() { characterData = character.Data };
}

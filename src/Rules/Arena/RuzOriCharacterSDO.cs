using Game.Characters;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RuzOriCharacterSDO
{
    [MemoryPackOrder(0)] public int baseId;
    [MemoryPackOrder(1)] public int level;
    [MemoryPackOrder(2)] public int rank;
    [MemoryPackOrder(3)] public int ascensionLevel;
    [MemoryPackOrder(4)] public CharacterData? characterData;

    public static RuzOriCharacterSDO Of(ICharacter character) =>
        new() { baseId = character.BaseId, level = character.Level, rank = character.Rank, ascensionLevel = character.AscensionLevel, characterData = new(character.Data) };

    /// The character gets a copy of the record, so that what a battle does to it isn't saved.
    public ICharacter ToCharacter(ICharacterFactory characters) =>
        characters.CreateCharacter(characterData == null ? new(baseId, level, rank, ascensionLevel) : new CharacterData(characterData), player: null);

    /// Shares the character's record, so that what it learns until the next save is saved here, too.
    public static RuzOriCharacterSDO Sharing(ICharacter character) => new() { characterData = character.Data };
}

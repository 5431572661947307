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
        new()
        {
            baseId = character.BaseId,
            level = character.Level,
            rank = character.Rank,
            ascensionLevel = character.AscensionLevel,
            characterData = new(character.Data)
        };

    /// Creates the character for a battle from a copy of his saved data, so that changes during the battle aren't saved.
    public ICharacter ToCharacter(ICharacterFactory characters) =>
        characters.CreateCharacter(characterData == null ? new(baseId, level, rank, ascensionLevel) : new CharacterData(characterData), player: null);

    /// Creates a record that refers to the character's own data, so that its progress until the next save is included.
    public static RuzOriCharacterSDO Sharing(ICharacter character) => new() { characterData = character.Data };
}

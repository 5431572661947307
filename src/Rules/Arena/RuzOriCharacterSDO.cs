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
}

/*
 * Wraps the data of one character for the arena's saved battles, and may hold none.
 */
using Game.Characters;
using MemoryPack;

namespace Game.TowersArena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaCharacterSDO
{
    [MemoryPackOrder(0)] public CharacterData? characterData;
}

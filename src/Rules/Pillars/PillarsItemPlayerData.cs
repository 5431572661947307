/*
 * Saves the level of one stone, identified by its index in the class's configured list.
 */
using MemoryPack;

namespace Game.Pillars;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PillarsItemPlayerData
{
    [MemoryPackOrder(0)] public int itemId;
    [MemoryPackOrder(1)] public int level;
}

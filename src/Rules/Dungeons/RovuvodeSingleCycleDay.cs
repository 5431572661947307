/*
 * Lists the dungeon types of one cycle day, null until set.
 */
using MemoryPack;

namespace Game.Dungeons;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RovuvodeSingleCycleDay
{
    [MemoryPackOrder(0)] public List<RovuvodeType>? types;
}

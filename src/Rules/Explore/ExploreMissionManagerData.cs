/*
 * Holds the saved ids of completed quest steps, in a set created on first access.
 */
using MemoryPack;

namespace Game.Explore;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ExploreMissionManagerData
{
    [MemoryPackOrder(0)] public HashSet<string>? uniqueIds;

    [MemoryPackIgnore] public HashSet<string> UniqueIds => uniqueIds ??= [];
}

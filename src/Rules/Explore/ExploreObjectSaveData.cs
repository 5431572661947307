/*
 * Saves whether an object was removed, so that ExploreMapObject leaves it out.
 */
using MemoryPack;

namespace Game.Explore;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ExploreObjectSaveData
{
    [MemoryPackOrder(0)] public bool isDestroyed;
}

/*
 * Stores a single flag with MemoryPack, whose order number must stay the same for saved data to
 * remain readable.
 */
using MemoryPack;

namespace Game.Campaign;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BlitzStarCollectionData
{
    [MemoryPackOrder(0)] public bool didCollect;
}

/*
 * Holds the artifacts of a forge job; a null list is replaced by an empty one when it is read.
 */
using Game.Artifacts;
using MemoryPack;

namespace Game.Workshops.Forge;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PendingForgeRewards
{
    [MemoryPackOrder(0)] public List<ArtifactInstanceData> gearArtifacts { get => field ??= []; set; }
}

using MemoryPack;

namespace Game.Artifacts;

/// A sold artifact that can still be bought back.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SoldArtifactData
{
    [MemoryPackOrder(0)] public ArtifactInstanceData? artifact;
    [MemoryPackOrder(1)] public long soldAtTimestamp;
    [MemoryPackOrder(2)] public int sellValue;
}

using Game.Artifacts;
using MemoryPack;

namespace Game.Stages;

/// Which artifacts repeated battles keep; the others are sold.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ArtifactSellingFilterData
{
    [MemoryPackOrder(0)] public bool isEnabled = true;
    [MemoryPackOrder(1)] public Dictionary<int, bool> artifactSetFilter { get => field ??= []; set; }
    [MemoryPackOrder(2)] public Dictionary<int, bool> artifactRankFilter { get => field ??= []; set; }
    [MemoryPackOrder(3)] public Dictionary<int, bool> extraSubModifiersAmountFilter { get => field ??= []; set; }
    [MemoryPackOrder(4)] public PerArtifactTypeData<ArtifactTypeFilterData?> artifactTypeFilter { get => field ??= new(); set; }
}

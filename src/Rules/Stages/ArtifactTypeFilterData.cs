using Game.Artifacts;
using MemoryPack;

namespace Game.Stages;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ArtifactTypeFilterData
{
    [MemoryPackOrder(0)] public Dictionary<ArtifactModifier, bool> primaryModifierFilter { get => field ??= []; set; }
    [MemoryPackOrder(1)] public Dictionary<ArtifactModifier, bool> subModifierFilter { get => field ??= []; set; }
}

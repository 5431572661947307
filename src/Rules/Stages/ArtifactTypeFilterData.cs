using Game.Artifacts;
using MemoryPack;

namespace Game.Stages;

/// The main and additional stats for which artifacts of one type are kept when the player repeats battles. Others are sold automatically.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ArtifactTypeFilterData
{
    [MemoryPackOrder(0)] public Dictionary<ArtifactModifier, bool> primaryModifierFilter { get => field ??= []; set; }
    [MemoryPackOrder(1)] public Dictionary<ArtifactModifier, bool> subModifierFilter { get => field ??= []; set; }

    public bool ShouldKeepPrimaryModifier(ArtifactModifier modifier) => primaryModifierFilter.GetValueOrDefault(modifier, true);
    public bool ShouldKeepSubModifier(ArtifactModifier modifier) => subModifierFilter.GetValueOrDefault(modifier, true);

    public void SetPrimaryModifierFilter(ArtifactModifier modifier, bool shouldKeep) => primaryModifierFilter[modifier] = shouldKeep;
    public void SetSubModifierFilter(ArtifactModifier modifier, bool shouldKeep) => subModifierFilter[modifier] = shouldKeep;

    public ArtifactTypeFilterData Copy() => new() { primaryModifierFilter = new(primaryModifierFilter), subModifierFilter = new(subModifierFilter) };
}

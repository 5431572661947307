/*
 * Stores for each set, rank, number of extra sub modifiers and artifact type whether to keep it.
 * The dictionaries hold only explicit choices, and a missing key counts as keep. Modifier choices
 * lie one level deeper, in an ArtifactTypeFilterData per type.
 */
using Game.Artifacts;
using MemoryPack;

namespace Game.Stages;

/// The player's filter for artifacts from repeated battles: rejected ones are sold. Everything without a setting is kept.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ArtifactSellingFilterData
{
    [MemoryPackOrder(0)] public bool isEnabled = true;
    /// <summary>
    /// The getter replaces null with a new dictionary and stores it, so callers can read and write
    /// without a null check.
    /// </summary>
    [MemoryPackOrder(1)] public Dictionary<int, bool> artifactSetFilter { get => field ??= []; set; }
    [MemoryPackOrder(2)] public Dictionary<int, bool> artifactRankFilter { get => field ??= []; set; }
    [MemoryPackOrder(3)] public Dictionary<int, bool> extraSubModifiersAmountFilter { get => field ??= []; set; }
    [MemoryPackOrder(4)] public PerArtifactTypeData<ArtifactTypeFilterData?> artifactTypeFilter { get => field ??= new(); set; }

    public bool ShouldKeepArtifactSet(int artifactSetId) => artifactSetFilter.GetValueOrDefault(artifactSetId, true);
    public bool ShouldKeepArtifactRank(int rank) => artifactRankFilter.GetValueOrDefault(rank, true);
    public bool ShouldKeepExtraSubModifiersAmount(int hammersAmount) => extraSubModifiersAmountFilter.GetValueOrDefault(hammersAmount, true);

    public void SetArtifactSetFilter(int artifactSetId, bool shouldKeep) => artifactSetFilter[artifactSetId] = shouldKeep;
    public void SetArtifactRankFilter(int rank, bool shouldKeep) => artifactRankFilter[rank] = shouldKeep;
    public void SetExtraSubModifiersAmountFilter(int hammersAmount, bool shouldKeep) => extraSubModifiersAmountFilter[hammersAmount] = shouldKeep;

    /// <summary>
    /// Stores a newly created filter in the table, so that changes to the returned object are kept.
    /// Even a mere query can therefore add an entry.
    /// </summary>
    public ArtifactTypeFilterData GetArtifactTypeFilter(ArtifactType artifactType) =>
        artifactTypeFilter[artifactType] ?? (artifactTypeFilter.SettableInstance[artifactType] = new());

    /// <summary>
    /// Takes over the settings in new dictionaries, so later changes to one filter don't reach the
    /// other. Null leaves this filter as it is.
    /// </summary>
    public void CopyFrom(ArtifactSellingFilterData? other)
    {
        if (other == null) return;
        isEnabled = other.isEnabled;
        artifactSetFilter = new(other.artifactSetFilter);
        artifactRankFilter = new(other.artifactRankFilter);
        extraSubModifiersAmountFilter = new(other.extraSubModifiersAmountFilter);
        foreach (var (type, filter) in other.artifactTypeFilter) artifactTypeFilter.SettableInstance[type] = filter?.Copy();
    }
}

using Game.StaticData.Tables;

namespace Game.Artifacts;

/// What an artifact among the rewards may turn out to be.
public sealed class ArtifactRewardMutationData
{
    public IReadOnlyList<Weighted<int>> possibleSetIds { get; init; } = [];
    public IReadOnlyList<Weighted<int>> possibleRanks { get; init; } = [];
    public IReadOnlyList<Weighted<ArtifactType>> possibleTypes { get; init; } = [];
    public IReadOnlyList<Weighted<int>> possibleExtraSubModifiers { get; init; } = [];
}

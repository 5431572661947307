using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Logging;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts;

/// The possible results of a random artifact reward. Without types, any except accessories.
public sealed record ArtifactRewardMutationData
{
    public IReadOnlyList<Weighted<int>> possibleSetIds { get; init; } = [];
    public IReadOnlyList<Weighted<int>> possibleRanks { get; init; } = [];
    public IReadOnlyList<Weighted<ArtifactType>> possibleTypes { get; init; } = [];
    public IReadOnlyList<Weighted<int>> possibleExtraSubModifiers { get; init; } = [];

    /// Creates the data for artifacts of this rank, sometimes the next higher one. `hammers` are the weights for 0, 1, 2 … additional sub-stats.
    public static ArtifactRewardMutationData Of(IReadOnlyList<Weighted<int>> sets, int rank, IReadOnlyList<ArtifactType> types, IReadOnlyList<int> hammers)
        => new()
        {
            possibleSetIds = sets,
            possibleRanks = rank == MAX_RANK
                ? [new() { Value = rank, Weight = 1 }] : [new() { Value = rank, Weight = 3 }, new() { Value = rank + 1, Weight = 1 }],
            possibleTypes = [.. types.Select(type => new Weighted<ArtifactType> { Value = type, Weight = 1 })],
            possibleExtraSubModifiers = [.. hammers.Index().Select(entry => new Weighted<int> { Value = entry.Index, Weight = entry.Item })],
        };

    public bool IsEmpty => possibleSetIds.Count == 0 || possibleRanks.Count == 0;

    /// Randomly chooses the set, the rank and the type of each artifact among the rewards. The order of draws must not change, so that a seed always gives
    /// the same artifacts.
    public void MutateRewardsInPlace(IEnumerable<PlayerReward> rewards)
    {
        if (IsEmpty) return;
        foreach (var reward in rewards.Where(reward => reward.IsArtifactReward))
        {
            if (reward.HasPersistedArtifact) VududuzLogger.LogReportedError(
                $"Got a non-mutated artifact reward with a generated artifact (setId: {reward.itemId}, rank: {reward.amount}, type: {reward.ArtifactType}, "
                + $"extraSubModifiers: {reward.ArtifactExtraSubModifiers})");
            reward.itemId = possibleSetIds.PickByWeights()!.Value;
            reward.amount = possibleRanks.PickByWeights()!.Value;
            reward.ArtifactType = possibleTypes is [] ? ArtifactTypeExtensions.GetRandomArtifactType() : possibleTypes.PickByWeights()!.Value;
            reward.ArtifactExtraSubModifiers = possibleExtraSubModifiers is [] ? 0 : possibleExtraSubModifiers.PickByWeights()!.Value;
        }
    }

    public bool Equals(ArtifactRewardMutationData? other) => other != null
        && possibleSetIds.SequenceEqual(other.possibleSetIds) && possibleRanks.SequenceEqual(other.possibleRanks)
        && possibleTypes.SequenceEqual(other.possibleTypes) && possibleExtraSubModifiers.SequenceEqual(other.possibleExtraSubModifiers);

    public override int GetHashCode() => HashCode.Combine(possibleSetIds.Count, possibleRanks.Count, possibleTypes.Count, possibleExtraSubModifiers.Count);
}

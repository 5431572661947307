using Game.Rewards;
using Game.StaticData.Tables;

namespace Game.Artifacts;

/// What an artifact among the rewards may turn out to be.
public sealed class ArtifactRewardMutationData
{
    public IReadOnlyList<Weighted<int>> possibleSetIds { get; init; } = [];
    public IReadOnlyList<Weighted<int>> possibleRanks { get; init; } = [];
    public IReadOnlyList<Weighted<ArtifactType>> possibleTypes { get; init; } = [];
    public IReadOnlyList<Weighted<int>> possibleExtraSubModifiers { get; init; } = [];

    public bool IsEmpty => possibleSetIds.Count == 0 || possibleRanks.Count == 0;

    public void MutateRewardsInPlace(IEnumerable<PlayerReward> rewards)
    {
        if (IsEmpty) return;
        foreach (var reward in rewards.Where(reward => reward.IsArtifactReward))
        {
            reward.itemId = possibleSetIds.PickByWeights()!.Value;
            reward.amount = possibleRanks.PickByWeights()!.Value;
            reward.ArtifactType = possibleTypes is [] ? ArtifactTypeExtensions.GetRandomArtifactType() : possibleTypes.PickByWeights()!.Value;
            reward.ArtifactExtraSubModifiers = possibleExtraSubModifiers is [] ? 0 : possibleExtraSubModifiers.PickByWeights()!.Value;
        }
    }
}

using Game.Artifacts;
using Game.Rewards;
using Game.StaticData.Tables;

namespace Game.Stages;

/// The rewards for winning a stage at one difficulty.
public sealed class StageRewardsConfiguration
{
    public IReadOnlyList<RewardBundleWithDrawAmount> RewardBundles { get; init; } = [];
    public int XpReward { get; init; }
    public int GoldReward { get; init; }
    public IReadOnlyList<PlayerReward> FirstTimeOnlyRewards { get; init; } = [];

    public ArtifactRewardMutationData? ArtifactRewardMutationData { get; init; }

    /// The heroes that can replace a random hero among the stage's rewards. Those with a higher weight are chosen more often.
    public IReadOnlyList<Weighted<int>> CharacterRewardMutationData { get; init; } = [];
}

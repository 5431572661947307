using Game.Artifacts;
using Game.Rewards;
using Game.StaticData.Tables;

namespace Game.Stages;

/// What a victory brings at one difficulty.
public sealed class StageRewardsConfiguration
{
    public IReadOnlyList<RewardBundleWithDrawAmount> RewardBundles { get; init; } = [];
    public int XpReward { get; init; }
    public int GoldReward { get; init; }
    public IReadOnlyList<PlayerReward> FirstTimeOnlyRewards { get; init; } = [];

    public ArtifactRewardMutationData? ArtifactRewardMutationData { get; init; }

    /// The heroes who can stand for any hero among the drawn rewards.
    public IReadOnlyList<Weighted<int>> CharacterRewardMutationData { get; init; } = [];
}

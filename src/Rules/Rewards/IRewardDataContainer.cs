using Game.Artifacts;

namespace Game.Rewards;

/// Draws rewards from bundles, and tells beforehand what may come.
public interface IRewardDataContainer
{
    RewardBundle? GetRewardBundle(string label);

    int GetRewardTypeAndLevelBaseValue(RewardType rewardType, int rewardLevel);

    /// Null where the amount has no icon of its own.
    string? GetRewardSprite(RewardType rewardType, int value);

    /// So many independent draws.
    List<PlayerReward> GenerateRewards(int amount, string label, IReadOnlyList<RewardScale>? scales, params ReadOnlySpan<Func<PlayerReward, bool>> filters);

    List<PlayerReward> GenerateRewards(int amount, string label, params ReadOnlySpan<Func<PlayerReward, bool>> filters)
        => GenerateRewards(amount, label, null, filters);

    /// The sure ones and the possible ones, each in the order in which players like to read them.
    List<LabeledRangedRewardsGroup> GetPossibleRangedRewards(IEnumerable<RewardBundleWithDrawAmount> rewardBundles,
        ArtifactRewardMutationData? mutationData = null);
}

using Game.Artifacts;

namespace Game.Rewards;

/// Selects random rewards from reward bundles, and returns their possible contents for previews.
public interface IRewardDataContainer
{
    RewardBundle? GetRewardBundle(string label);

    int GetRewardTypeAndLevelBaseValue(RewardType rewardType, int rewardLevel);

    /// The icon for this amount of a reward. Null if the amount has no special icon.
    string? GetRewardSprite(RewardType rewardType, int value);

    /// Draws the given number of random rewards from the reward bundle with this label. The same reward can be drawn several times. `scales` changes the
    /// amounts of some types of rewards. Rewards for which one of the `filters` returns true are excluded.
    List<PlayerReward> GenerateRewards(int amount, string label, IReadOnlyList<RewardScale>? scales, params ReadOnlySpan<Func<PlayerReward, bool>> filters);

    List<PlayerReward> GenerateRewards(int amount, string label, params ReadOnlySpan<Func<PlayerReward, bool>> filters)
        => GenerateRewards(amount, label, null, filters);

    /// The guaranteed and the possible rewards, each in display order.
    List<LabeledRangedRewardsGroup> GetPossibleRangedRewards(IEnumerable<RewardBundleWithDrawAmount> rewardBundles,
        ArtifactRewardMutationData? mutationData = null);
}

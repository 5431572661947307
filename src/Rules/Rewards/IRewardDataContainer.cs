namespace Game.Rewards;

/// Draws rewards from bundles, and tells beforehand what may come.
public interface IRewardDataContainer
{
    RewardBundle? GetRewardBundle(string label);

    /// So many independent draws.
    List<PlayerReward> GenerateRewards(int amount, string label, params ReadOnlySpan<Func<PlayerReward, bool>> filters);

    /// The sure ones and the possible ones, each in the order in which players like to read them.
    List<LabeledRangedRewardsGroup> GetPossibleRangedRewards(IEnumerable<RewardBundleWithDrawAmount> rewardBundles);
}

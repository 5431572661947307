using Game.Rewards;

namespace Game.Stages;

/// What the bundles of a stage give: scales for whatever has a level in place of an amount, and filters for what stays out.
public sealed record StageRewards(StageRewardBundles StageRewardBundles,
    IReadOnlyList<RewardScale> RewardScales, IReadOnlyList<Func<PlayerReward, bool>> BundleRewardFilters);

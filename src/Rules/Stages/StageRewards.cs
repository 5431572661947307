using Game.Rewards;

namespace Game.Stages;

/// The rewards that can be found in a battle. The scales apply to rewards with a level instead of an amount, the filters exclude rewards.
public sealed record StageRewards(StageRewardBundles StageRewardBundles,
    IReadOnlyList<RewardScale> RewardScales, IReadOnlyList<Func<PlayerReward, bool>> BundleRewardFilters);

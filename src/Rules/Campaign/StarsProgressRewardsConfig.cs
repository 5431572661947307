using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Campaign;

/// Rewards for stars won: tier after tier, spread evenly over each, and one for all stars.
[Table("campaign/stars.json")]
public sealed class StarsProgressRewardsConfig
{
    public int totalStarsPerTier { get; init; } = 1;
    public int totalStars { get; init; } = 1;
    public PerDifficultyData<IReadOnlyList<RewardsPerTier>?> rewardsPerDifficulty { get; init; } = new();
    public PerDifficultyData<PlayerReward?> finalReward { get; init; } = new();
}

/// In the order of their stars.
public sealed class RewardsPerTier
{
    public IReadOnlyList<PlayerReward> rewards { get; init; } = [];
}

using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Campaign;

/// Rewards for stars won: tier after tier, spread evenly over each, and one for all stars.
[Table("campaign/stars.json")]
public class StarsProgressRewardsConfig
{
    public int totalStarsPerTier { get; init; } = 1;
    public int totalStars { get; init; } = 1;
    public PerDifficultyData<IReadOnlyList<RewardsPerTier>?> rewardsPerDifficulty { get; init; } = new();
    public PerDifficultyData<PlayerReward?> finalReward { get; init; } = new();

    public int GetTierCount(SagaDifficulty difficulty) => rewardsPerDifficulty[difficulty]?.Count ?? 0;

    /// After the last tier, the rewards are still those of the last one.
    public IReadOnlyList<PlayerReward> GetRewards(SagaDifficulty difficulty, int tier) =>
        tier >= 0 && rewardsPerDifficulty[difficulty] is [_, ..] tiers ? tiers[Math.Min(tier, tiers.Count - 1)].rewards : [];
}

/// In the order of their stars.
public sealed class RewardsPerTier
{
    public IReadOnlyList<PlayerReward> rewards { get; init; } = [];
}

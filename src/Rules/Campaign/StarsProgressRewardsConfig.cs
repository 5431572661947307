using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Campaign;

/// Configures the rewards for stars: several tiers of evenly spaced rewards, and a final reward for all stars.
[Table("campaign/stars.json")]
public class StarsProgressRewardsConfig
{
    public int totalStarsPerTier { get; init; } = 1;
    public int totalStars { get; init; } = 1;
    public PerDifficultyData<IReadOnlyList<RewardsPerTier>?> rewardsPerDifficulty { get; init; } = new();
    public PerDifficultyData<PlayerReward?> finalReward { get; init; } = new();

    public int GetTierCount(SagaDifficulty difficulty) => rewardsPerDifficulty[difficulty]?.Count ?? 0;

    /// The star rewards of a tier. Beyond the last tier, still those of the last one.
    public IReadOnlyList<PlayerReward> GetRewards(SagaDifficulty difficulty, int tier) =>
        tier >= 0 && rewardsPerDifficulty[difficulty] is [_, ..] tiers ? tiers[Math.Min(tier, tiers.Count - 1)].rewards : [];
}

/// The star rewards of one tier, in the order of the stars they need.
public sealed class RewardsPerTier
{
    public IReadOnlyList<PlayerReward> rewards { get; init; } = [];
}

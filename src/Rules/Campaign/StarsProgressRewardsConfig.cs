using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Campaign;

/// Configures the rewards for the stars that players win in battles: several tiers of evenly spaced rewards, and a final reward for all stars.
[Table("campaign/stars.json")]
public class StarsProgressRewardsConfig
{
    public int totalStarsPerTier { get; init; } = 1;
    public int totalStars { get; init; } = 1;
    public PerDifficultyData<IReadOnlyList<RewardsPerTier>?> rewardsPerDifficulty { get; init; } = new();
    public PerDifficultyData<PlayerReward?> finalReward { get; init; } = new();

    public int GetTierCount(SagaDifficulty difficulty) => rewardsPerDifficulty[difficulty]?.Count ?? 0;

    /// The rewards for reaching a tier, which needs a certain number of stars from stages of this difficulty. Tiers are counted from 0. Those beyond the last
    /// one give the same rewards as the last one.
    public IReadOnlyList<PlayerReward> GetRewards(SagaDifficulty difficulty, int tier) =>
        tier >= 0 && rewardsPerDifficulty[difficulty] is [_, ..] tiers ? tiers[Math.Min(tier, tiers.Count - 1)].rewards : [];
}

/// The rewards for reaching one tier, a certain number of stars collected in the campaign.
public sealed class RewardsPerTier
{
    public IReadOnlyList<PlayerReward> rewards { get; init; } = [];
}

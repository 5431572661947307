using Game.Rewards;

namespace Game.Campaign;

/// How a difficulty changes a stage, which is defined only for the easiest one: its costs, rewards, and the strength of the enemies.
public sealed record SagaDifficultyEconomyConfig
{
    public int energyDelta { get; init; }
    public int goldScaleDelta { get; init; }
    public int xpScaleDelta { get; init; }

    /// The strength of the effects that a stage's scenery has on characters at this difficulty. Only informs content authors; the game doesn't use it.
    public int sceneryStatusLevel { get; init; }

    /// The rank and the additional levels that enemies get on this difficulty of the campaign. The first entry is for enemies whose original rank is 1.
    public IReadOnlyList<RankConfig> rankConfigs { get; init; } = [];

    /// The ascension level that enemies get on this difficulty of the campaign, by the ascension level that they have on the easiest one, starting with 0.
    public IReadOnlyList<AscendConfig> ascendConfigs { get; init; } = [];

    /// Rewards that are replaced by others on this difficulty. If several conversions fit a reward, the first one counts.
    public IReadOnlyList<RewardConversionConfig> rewardConversionConfigs { get; init; } = [];
}

public sealed record RankConfig(int newRank, int levelDelta);
public sealed record AscendConfig(int newAscendLevel);
public sealed record RewardConversionConfig(PlayerReward originalReward, PlayerReward convertedReward);

using Game.Rewards;

namespace Game.Campaign;

/// What a difficulty adds to a stage that was written for the easiest one, and what it makes of its enemies and rewards.
public sealed record SagaDifficultyEconomyConfig
{
    public int energyDelta { get; init; }
    public int goldScaleDelta { get; init; }
    public int xpScaleDelta { get; init; }

    /// Tells authors of stages how strong the scenery's own effects are. No rule uses it.
    public int sceneryStatusLevel { get; init; }

    /// One row for each rank, beginning with the first.
    public IReadOnlyList<RankConfig> rankConfigs { get; init; } = [];

    /// The first row is for heroes without an ascension, the others are for one ascension each.
    public IReadOnlyList<AscendConfig> ascendConfigs { get; init; } = [];

    /// If several conversions fit a reward, the first one counts.
    public IReadOnlyList<RewardConversionConfig> rewardConversionConfigs { get; init; } = [];
}

public sealed record RankConfig(int newRank, int levelDelta);
public sealed record AscendConfig(int newAscendLevel);
public sealed record RewardConversionConfig(PlayerReward originalReward, PlayerReward convertedReward);

using Game.Rewards;

namespace Game.Campaign;

/// What a difficulty adds to a stage that was written for the easiest one, and what it makes of its enemies and rewards.
public sealed record SagaDifficultyEconomyConfig
{
    public int energyDelta { get; init; }
    public int goldScaleDelta { get; init; }
    public int xpScaleDelta { get; init; }

    /// For those who write stages: how strong the scenery's own effects are. No rule asks for it.
    public int sceneryStatusLevel { get; init; }

    /// One for each rank from the first on.
    public IReadOnlyList<RankConfig> rankConfigs { get; init; } = [];

    /// One for each ascension, and before them one for those without.
    public IReadOnlyList<AscendConfig> ascendConfigs { get; init; } = [];

    /// The first that fits counts.
    public IReadOnlyList<RewardConversionConfig> rewardConversionConfigs { get; init; } = [];
}

public sealed record RankConfig(int newRank, int levelDelta);
public sealed record AscendConfig(int newAscendLevel);
public sealed record RewardConversionConfig(PlayerReward originalReward, PlayerReward convertedReward);

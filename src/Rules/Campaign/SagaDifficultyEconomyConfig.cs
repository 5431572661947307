using Game.Rewards;

namespace Game.Campaign;

/// How a difficulty changes a stage, which is defined only for the easiest one: its costs, rewards, and the strength of the enemies.
public sealed record SagaDifficultyEconomyConfig
{
    public int energyDelta { get; init; }
    public int goldScaleDelta { get; init; }
    public int xpScaleDelta { get; init; }

    /// The strength of the scenery's own effects, as information for content authors. Not used by any rule.
    public int sceneryStatusLevel { get; init; }

    /// The new rank and the additional levels of enemies, by their original rank.
    public IReadOnlyList<RankConfig> rankConfigs { get; init; } = [];

    /// The new ascension of enemies, by their original ascension, starting with 0.
    public IReadOnlyList<AscendConfig> ascendConfigs { get; init; } = [];

    /// If several conversions fit a reward, the first one counts.
    public IReadOnlyList<RewardConversionConfig> rewardConversionConfigs { get; init; } = [];
}

public sealed record RankConfig(int newRank, int levelDelta);
public sealed record AscendConfig(int newAscendLevel);
public sealed record RewardConversionConfig(PlayerReward originalReward, PlayerReward convertedReward);

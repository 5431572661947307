using Game.Rewards;
using Game.StaticData.Colors;
using Infrastructure.Content;

namespace Game.Arena;

/// A tier of an arena: the lowest score with which players belong to it, its badge and its rewards.
public sealed record TierConfig : ITierConfig
{
    public required TierType Type { get; init; }
    public RgbaColor Color { get; init; }
    [FileReference("drawings/icons")] public string Icon { get; init; } = "";
    public int StarsCount { get; init; }
    public string StarSprite { get; init; } = "star";
    public int MinScore { get; init; }
    public PlayerReward? Reward { get; init; }
    public float ModifierMultiplier { get; init; } = 1;
    public int PlayerSlotsCount { get; init; } = 75;

    /// How many of ten opponents in this arena tier are bots.
    public int BotBattlesCount { get; init; }

    /// The reward for each victory in the main arena. In the arena with towers, it is drawn from BattleRewardBundle instead.
    public PlayerReward? MedalReward { get; init; }
    public RewardBundle? BattleRewardBundle { get; init; }
}

[Table("arena/tiers.json")]
public sealed class MainArenaTiers
{
    public IReadOnlyList<TierConfig> tierConfigs { get; init; } = [];
}

[Table("arena/raids-tiers.json")]
public sealed class TowersArenaTiers
{
    public IReadOnlyList<TierConfig> towersArenaTierConfigs { get; init; } = [];

    /// Rewards for the victories of a day in the raids arena, by the tier in which the player began the weekly cycle. Null for tiers without such rewards.
    public StaticData.Tables.PerRuzOriTierData<RuzOriVictoryMilestonesConfiguration?> towersArenaMilestonesPerTier { get; init; } = new();
}

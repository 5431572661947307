using Game.Rewards;
using Game.Rewards.Chances;
using Game.StaticData.Colors;

namespace Game.Arena;

/// The tiers of one arena, from its content table.
public interface IArenaTierConfigProvider
{
    /// All tiers of the arena, lowest first.
    IReadOnlyList<TierModel> TierModels { get; }

    /// The configuration of an arena tier. Null if it has none.
    ITierConfig? TierConfigByType(TierType tierType);

    /// The arena tier to which this score belongs. Null only if no tiers are configured.
    TierModel? GetCurrentTierForScore(int score);
}

public interface IRuzOriTierConfigProvider : IArenaTierConfigProvider;

public interface ITowersArenaTierConfigProvider : IArenaTierConfigProvider;

public interface ITierConfig
{
    TierType Type { get; }
    RgbaColor Color { get; }
    string Icon { get; }
    int StarsCount { get; }
    string StarSprite { get; }
    int MinScore { get; }

    /// The chest for players who end an arena cycle in this tier.
    PlayerReward? Reward { get; }

    /// The bonus for the stats of a player's heroes while he is in this arena tier, as a factor.
    float ModifierMultiplier { get; }

    /// The number of players that the arena's highest tier can have.
    int PlayerSlotsCount { get; }
}

public sealed record TierModel(int MinScore, TierType Type, ChanceReward? ChanceReward, PlayerReward? MedalReward, int BotBattlesCount);

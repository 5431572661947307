using Game.Rewards;
using Game.Rewards.Chances;
using Game.StaticData.Colors;

namespace Game.Arena;

/// The ladder of one arena, from its table.
public interface IArenaTierConfigProvider
{
    /// The lowest first.
    IReadOnlyList<TierModel> TierModels { get; }

    /// Null for a tier that isn't configured.
    ITierConfig? TierConfigByType(TierType tierType);

    /// Null only where no tier is configured.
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

    /// The chest at the end of a cycle.
    PlayerReward? Reward { get; }

    /// How much stronger the tier makes a player's heroes.
    float ModifierMultiplier { get; }

    /// How many players the highest tier takes.
    int PlayerSlotsCount { get; }
}

public sealed record TierModel(int MinScore, TierType Type, ChanceReward? ChanceReward, PlayerReward? MedalReward, int BotBattlesCount);

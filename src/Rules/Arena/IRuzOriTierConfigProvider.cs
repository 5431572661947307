using Game.Rewards;
using Game.Rewards.Chances;

namespace Game.Arena;

/// The ladder of the arena's tiers.
public partial interface IRuzOriTierConfigProvider
{
    /// Null only where no tier is configured.
    TierModel? GetCurrentTierForScore(int score);
}

public sealed record TierModel(int MinScore, TierType Type, ChanceReward? ChanceReward, PlayerReward? MedalReward, int BotBattlesCount);

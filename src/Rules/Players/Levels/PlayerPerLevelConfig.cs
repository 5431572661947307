/*
 * Describes one player level: the experience needed for the next and the benefits it brings.
 */
using Game.Campaign;
using Game.Rewards;

namespace Game.Players.Levels;

public sealed record PlayerPerLevelConfig(int Level, int XpForNextLevel, PlayerPerLevelBenefits Benefits);

public sealed class PlayerPerLevelBenefits
{
    public int EnergyCap { get; init; }
    public IReadOnlyList<UnlockItemType> UnlockedFeatures { get; init; } = [];
    public IReadOnlyList<PlayerReward> Rewards { get; init; } = [];
    public IReadOnlyList<PlayerReward> prestigeRewards { get; init; } = [];

    /// <summary>
    /// A prestige run without prestige rewards falls back to the normal ones, so leaving that list
    /// empty doesn't remove the gifts.
    /// </summary>
    public IReadOnlyList<PlayerReward> GetRewards(bool isPrestigeRun) => isPrestigeRun && prestigeRewards.Count > 0 ? prestigeRewards : Rewards;
}

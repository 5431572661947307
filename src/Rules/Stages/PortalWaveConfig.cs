using Game.Rewards;
using Game.StaticData.Tables;

namespace Game.Stages;

/// The turn in which a portal releases its next enemies, and the reward for defeating them.
public sealed class PortalWaveConfig
{
    public int TurnIndex { get; init; }
    public required PlayerReward Reward { get; init; }
    public IReadOnlyList<Weighted<int>> WeightedAmounts { get; init; } = [new() { Weight = 1, Value = 1 }];
}

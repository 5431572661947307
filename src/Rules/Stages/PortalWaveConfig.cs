using Game.Rewards;
using Game.StaticData.Tables;

namespace Game.Stages;

/// When the next enemies leave a portal, and what beating them brings.
public sealed class PortalWaveConfig
{
    public int TurnIndex { get; init; }
    public required PlayerReward Reward { get; init; }
    public IReadOnlyList<Weighted<int>> WeightedAmounts { get; init; } = [new() { Weight = 1, Value = 1 }];
}

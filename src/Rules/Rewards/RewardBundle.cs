/*
 * Stores a labelled list of weighted rewards, from which Draw selects one.
 */
using MemoryPack;

namespace Game.Rewards;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RewardBundle
{
    [MemoryPackOrder(0)] public string? label;
    [MemoryPackOrder(1)] public RewardProbability[]? rewardProbabilities;
}

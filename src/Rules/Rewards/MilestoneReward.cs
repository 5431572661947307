/*
 * Pairs a number of wins with a reward, serialized by MemoryPack under fixed order numbers.
 */
using MemoryPack;

namespace Game.Rewards;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class MilestoneReward
{
    [MemoryPackOrder(0)] public int Wins;
    [MemoryPackOrder(1)] public PlayerReward? Reward;
    [MemoryPackOrder(2)] public bool IsFeaturedHeroShards;
}

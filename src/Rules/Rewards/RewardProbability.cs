/*
 * Pairs a reward with its draw weight and a level that can define its amount.
 */
using MemoryPack;

namespace Game.Rewards;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RewardProbability
{
    [MemoryPackOrder(0)] public PlayerReward? playerReward;
    [MemoryPackOrder(1)] public int weight;
    [MemoryPackOrder(2)] public int rewardLevel;
}

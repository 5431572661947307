/*
 * Saved reward of a cycle, with its tier and end score, which TowersArenaSaveData keeps in
 * rewardsToCollect.
 */
using Game.Rewards;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class UncollectedRuzOriRewards
{
    [MemoryPackOrder(0)] public TierType tierType;
    [MemoryPackOrder(1)] public PlayerReward? reward;
    [MemoryPackOrder(2)] public int cycleId;
    [MemoryPackOrder(3)] public int cycleEndScore;
}

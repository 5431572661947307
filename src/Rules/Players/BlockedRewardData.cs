/*
 * Saved record of one blocked reward, whose order numbers identify the fields in existing saves
 * and so must not be reassigned.
 */
using Game.Rewards;
using MemoryPack;

namespace Game.Players;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BlockedRewardData
{
    [MemoryPackOrder(0)] public PlayerReward? reward;
    [MemoryPackOrder(1)] public int maxAmount;
    [MemoryPackOrder(2)] public string? source;
    [MemoryPackOrder(3)] public long createdAt;
}

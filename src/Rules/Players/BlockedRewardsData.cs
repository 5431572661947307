/*
 * Saved list of blocked rewards, which is created on first read if missing.
 */
using MemoryPack;

namespace Game.Players;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BlockedRewardsData
{
    [MemoryPackOrder(0)] public List<BlockedRewardData> blockedRewards { get => field ??= []; set; }
}

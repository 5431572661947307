using MemoryPack;

namespace Game.Rewards;

/// How much the player has received of each progressive reward, which gives its contents bit by bit. The next amount continues where the last one has ended.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ProgressiveRewardsManagerData
{
    [MemoryPackOrder(0)] public Dictionary<int, int> amountCollectedPerRewardId { get => field ??= []; set; }
    [MemoryPackOrder(1)] public Dictionary<int, Dictionary<int, int>> progressPerEntryKeyPerRewardId { get => field ??= []; set; }
    [MemoryPackOrder(2)] public HashSet<int> migratedRewardIds { get => field ??= []; set; }
}

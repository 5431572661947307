/*
 * Saved state behind personalized rewards: queues of recent choices and remembered results, both
 * created on first access if missing.
 */
using MemoryPack;

namespace Game.Rewards.Personalized;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PersonalizedRewardsData
{
    [MemoryPackOrder(0)] public SelectionStrategyOutputQueuesData queues { get => field ??= new(); set; }
    [MemoryPackOrder(1)] public SelectionStrategyOutputCacheData cache { get => field ??= new(); set; }
}

/*
 * The saved list of remembered choices, created on first access if missing.
 */
using MemoryPack;

namespace Game.Rewards.Personalized;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SelectionStrategyOutputCacheData
{
    [MemoryPackOrder(0)] public List<SelectionStrategyOutputCacheItem> items { get => field ??= []; set; }
}

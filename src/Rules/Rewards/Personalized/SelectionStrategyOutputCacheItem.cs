/*
 * One remembered choice, found by groupId and key. The key determines whether outputId is an item
 * id, a character id or an enum's number.
 */
using MemoryPack;

namespace Game.Rewards.Personalized;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SelectionStrategyOutputCacheItem
{
    [MemoryPackOrder(0)] public string? groupId;
    [MemoryPackOrder(1)] public int outputId;
    [MemoryPackOrder(2)] public CacheKey key;
    [MemoryPackOrder(3)] public long expiryMs;
}
